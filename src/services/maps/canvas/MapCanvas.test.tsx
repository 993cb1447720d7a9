import { fireEvent, render } from '@testing-library/react';

import { MapCanvas } from './MapCanvas.web.tsx';
import type { MapCanvasProps } from './MapCanvasProps';

jest.mock('./openMap', () => ({
  openMap: () => {
    throw new Error('No WebGL');
  },
}));

it('ends the wait for a map that the browser can not draw', () => {
  jest.spyOn(console, 'error').mockImplementation();
  const onReady = jest.fn();
  const { container } = render(<MapCanvas {...({ onReady } as Partial<MapCanvasProps> as MapCanvasProps)} />);
  const style = container.ownerDocument.querySelector('link');
  if (style) fireEvent.load(style);
  expect(onReady).toHaveBeenCalledTimes(1);
});
