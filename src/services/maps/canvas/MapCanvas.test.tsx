/*
 * Tests the browser's map canvas with openMap replaced by a mock, so no real map is drawn. Each
 * test prepares what openMap returns or throws, renders through open, and then looks at the
 * callbacks, the gestures or the buttons on the page.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { IntlProvider } from 'react-intl';

import { MapCanvas } from './MapCanvas.web.tsx';
import type { MapCanvasProps } from './MapCanvasProps';
import { openMap } from './openMap';

jest.mock('./openMap', () => ({ openMap: jest.fn() }));

/**
 * Fills in empty pins and refs, and casts the rest, so a test names only the props it is about.
 * The returned change lays new props over the first ones and renders the same component again.
 */
function open(given: Partial<MapCanvasProps>) {
  const props = { pins: [], cameraRef: { current: null }, mapRef: { current: null }, ...given };
  const draw = (more = {}) => (
    <IntlProvider locale="en-US" defaultLocale="en-US">
      <MapCanvas {...({ ...props, ...more } as MapCanvasProps)} />
    </IntlProvider>
  );
  const { container, rerender } = render(draw());
  const style = container.ownerDocument.querySelector('link');
  // The test's page does not load style sheets, so the load event is sent by hand.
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
  // Without this call, MapView would keep its loading dots until its own timer of five seconds
  // runs out.
  expect(onReady).toHaveBeenCalledTimes(1);
});

it('leaves one finger to the page as long as it should, and stays the same map', () => {
  let isLeft = false;
  const cooperativeGestures = { enable: () => (isLeft = true), disable: () => (isLeft = false) };
  const map = { cooperativeGestures, getCanvasContainer: () => document.body };
  const others = { on() {}, once() {}, easeTo() {}, remove() {} };
  // The calls of the test before are cleared, because openMap is counted below.
  jest
    .mocked(openMap)
    .mockClear()
    .mockReturnValue({ ...map, ...others } as never);
  const { change } = open({ view: { center: [-74, 40], zoom: 12 }, shouldScrollPage: true });
  expect(isLeft).toBe(true);
  change({ shouldScrollPage: false });
  expect(isLeft).toBe(false);
  // A changed prop must reach the map that is already open. A second map would lose the guest's
  // place.
  expect(openMap).toHaveBeenCalledTimes(1);
});

it('lets the keyboard reach the pins in view, and asks for no layout to find them', () => {
  const canvas = document.createElement('canvas');
  // Nothing is laid out in this environment, so the canvas's size can be found only in its style.
  Object.assign(canvas.style, { width: '390px', height: '400px' });
  // Takes degrees for pixels. On a canvas 390 wide, Soho at 380 is in view and Gramercy at 400 is
  // not.
  const project = ([x, y]: [number, number]) => ({ x, y });
  const map = { project, getCanvas: () => canvas, getCanvasContainer: () => document.body };
  const others = { on() {}, off() {}, once() {}, easeTo() {}, remove() {}, cooperativeGestures: { disable() {} } };
  jest.mocked(openMap).mockReturnValue({ ...map, ...others } as never);
  const pins = [
    { id: '1', name: 'Soho', lng: 380, lat: 50 },
    { id: '2', name: 'Gramercy', lng: 400, lat: 50 },
  ];
  open({ view: { center: [-74, 40], zoom: 12 }, pins, images: {} });
  expect(screen.getAllByRole('button').map(({ ariaLabel }) => ariaLabel)).toEqual(['Soho']);
});
