/*
 * Checks the two ways in which the app starts without its typefaces: loading fails, or it takes
 * too long. The font hook is mocked, so each test decides what the loading has come to.
 */
import { act, renderHook } from '@testing-library/react';

import { useOrderAppFonts } from '@/plinth/theme/useOrderAppFonts';
import { readSentEvents } from '@/services/outside/sentEvents';

import { useAppFonts } from './useAppFonts';

jest.mock('@/plinth/theme/useOrderAppFonts', () => ({ useOrderAppFonts: jest.fn() }));

afterEach(() => jest.restoreAllMocks());

it('lets the app start without a typeface, and reports that once', () => {
  const error = jest.spyOn(console, 'error').mockImplementation();
  const info = jest.spyOn(console, 'info').mockImplementation();
  const fonts = jest.mocked(useOrderAppFonts).mockReturnValue([false, null]);
  const { result, rerender } = renderHook(useAppFonts);
  expect(result.current).toBe(false);

  // Each round brings a new error object, so the effect runs again. Only the first is reported, as
  // the hook remembers that it has done so until the error goes away.
  for (const message of ['No file', 'Still no file']) {
    fonts.mockReturnValue([false, new Error(message)]);
    rerender();
  }
  expect(result.current).toBe(true);
  expect(error).toHaveBeenCalledTimes(1);
  expect(readSentEvents()).toMatchObject([
    { operation: 'logError', details: ['{"name":"Error","message":"No file"}'] },
  ]);

  fonts.mockReturnValue([true, null]);
  rerender();
  expect(info).toHaveBeenCalledWith('Font error resolved! Fonts loaded');
});

it('lets the app start while a typeface is still on its way', () => {
  jest.useFakeTimers();
  jest.mocked(useOrderAppFonts).mockReturnValue([false, null]);
  const { result } = renderHook(useAppFonts);
  // The wait is 5000 ms: one millisecond before its end the app still holds back.
  act(() => jest.advanceTimersByTime(4999));
  expect(result.current).toBe(false);
  act(() => jest.advanceTimersByTime(1));
  expect(result.current).toBe(true);
  // Restoring the mocks doesn't bring back the real timers.
  jest.useRealTimers();
});
