import { fireEvent, render } from '@testing-library/react';
import { IntlProvider } from 'react-intl';

import { MapCanvas } from './MapCanvas.web.tsx';
import type { MapCanvasProps } from './MapCanvasProps';
import { openMap } from './openMap';

jest.mock('./openMap', () => ({ openMap: jest.fn() }));

function open(given: Partial<MapCanvasProps>) {
  const props = { pins: [], cameraRef: { current: null }, mapRef: { current: null }, ...given };
  const draw = (more = {}) => (
    <IntlProvider locale="en-US" defaultLocale="en-US">
      <MapCanvas {...({ ...props, ...more } as MapCanvasProps)} />
    </IntlProvider>
  );
  const { container, rerender } = render(draw());
  const style = container.ownerDocument.querySelector('link');
  if (style) fireEvent.load(style);
  return { change: (more: Partial<MapCanvasProps>) => rerender(draw(more)) };
}

it('ends the wait for a map that the browser can not draw', () => {
  jest.spyOn(console, 'error').mockImplementation();
  jest.mocked(openMap).mockImplementationOnce(() => {
    throw new Error('No WebGL');
  });
  const onReady = jest.fn();
  open({ onReady });
  expect(onReady).toHaveBeenCalledTimes(1);
});

it('leaves one finger to the page as long as it should, and stays the same map', () => {
  let isLeft = false;
  const cooperativeGestures = { enable: () => (isLeft = true), disable: () => (isLeft = false) };
  const map = { cooperativeGestures, getCanvasContainer: () => document.body };
  const others = { on() {}, once() {}, easeTo() {}, remove() {} };
  jest
    .mocked(openMap)
    .mockClear()
    .mockReturnValue({ ...map, ...others } as never);
  const { change } = open({ view: { center: [-74, 40], zoom: 12 }, shouldScrollPage: true });
  expect(isLeft).toBe(true);
  change({ shouldScrollPage: false });
  expect(isLeft).toBe(false);
  expect(openMap).toHaveBeenCalledTimes(1);
});
