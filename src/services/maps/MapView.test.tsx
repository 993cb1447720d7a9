/*
 * Renders MapView with a fake canvas, which records the views it is given and the camera's moves
 * and shows pins as buttons. The canvas is loaded asynchronously, so each test waits for it before
 * it checks or presses anything.
 */
import { act, render, screen } from '@testing-library/react';

import { importMapCanvas } from './importMapCanvas';
import { MapView } from './MapView';
import { cameraMoves, givenViews } from './testing/FakeMapCanvas';

// Jest moves this call above the imports, so the factory has to require the fake itself. The
// jest.fn around it lets a single test swap the canvas once.
jest.mock('@/services/maps/importMapCanvas', () => {
  const fake = require('./testing/FakeMapCanvas');
  return { importMapCanvas: jest.fn(fake.importMapCanvas) };
});

const market = { id: '7', name: 'Market', lat: 40.72, lng: -74 };
const hidden = { id: '8', name: 'Pier', lat: 40.73, lng: -74, isMinimized: true };
const broken = { id: '9', name: 'Lost', lng: -74 };
const UnfinishedMap = () => <p>The streets so far</p>;
const viewOf = (lat: number) => ({ center: [-74, lat], zoom: 12 });

it('looks elsewhere only when it gets another view, and not while it is held', async () => {
  const draw = (lat: number, isCameraHeld = false) => (
    <MapView pins={[market]} region={{ lat, lng: -74, zoom: 12 }} isCameraHeld={isCameraHeld} />
  );
  const { rerender } = render(draw(40));
  await screen.findByRole('button', { name: 'Market' });
  // The region is a new object with the same numbers. Views are compared by content, so the canvas
  // gets no second one.
  rerender(draw(40));
  rerender(draw(41, true));
  expect(givenViews).toEqual([viewOf(40)]);
  // Once the camera is released, the view that was held back is taken over.
  rerender(draw(41));
  expect(givenViews).toEqual([viewOf(40), viewOf(41)]);
});

it('flies to a pressed pin, and draws none that is hidden or has no place', async () => {
  const press = jest.fn();
  render(<MapView pins={[hidden, broken, market]} region={market} onPinPress={press} />);
  const pin = await screen.findByRole('button', { name: 'Market' });
  expect(screen.queryByRole('button', { name: /Pier|Lost/ })).toBeNull();
  await act(async () => pin.click());
  expect(press).toHaveBeenCalledWith('7');
  expect(cameraMoves).toEqual([{ center: [-74, 40.72] }]);
});

it('is shown after 5 seconds, even when a part of it never comes', async () => {
  jest.useFakeTimers();
  // This canvas never calls onReady, so only MapView's own timer can reveal it.
  jest.mocked(importMapCanvas).mockResolvedValueOnce({ MapCanvas: UnfinishedMap });
  render(<MapView pins={[market]} region={market} />);
  // Lets the loading promises settle. The timer starts only once the canvas is there, so moving
  // the clock earlier would achieve nothing.
  await act(async () => {});
  const frame = screen.getByText('The streets so far').parentElement as HTMLElement;
  expect(getComputedStyle(frame).opacity).toBe('0');
  act(() => jest.advanceTimersByTime(5000));
  expect(getComputedStyle(frame).opacity).not.toBe('0');
  jest.useRealTimers();
});
