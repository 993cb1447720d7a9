/*
 * Runs the contact handler with the chat flag on and off, then with a page that fails to open.
 * Flag, router and page opener are mocked, while the telemetry goes through its real provider and
 * is read back from the sent events.
 */
import { renderHook } from '@testing-library/react';

import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import { TelemetryProvider } from '@/domain/telemetry/telemetry';
import { openWebPage } from '@/plinth/links/openWebPage';
import { readSentEvents } from '@/services/outside/sentEvents';

import { useContactUsHandler } from './useContactUsHandler';

const mockNavigate = jest.fn();
jest.mock('expo-router', () => ({ useRouter: () => ({ navigate: mockNavigate }) }));
jest.mock('@/domain/flags/useFeatureFlag', () => ({ useFeatureFlag: jest.fn() }));
jest.mock('@/plinth/links/openWebPage', () => ({ openWebPage: jest.fn() }));

it('leads to the chat where there is one, else to the contact page', async () => {
  jest.mocked(openWebPage).mockResolvedValue(true);
  for (const [hasChat, destination] of [
    [true, 'sierra'],
    [false, 'website'],
  ] as const) {
    jest.mocked(useFeatureFlag).mockReturnValue(hasChat);
    const { result } = renderHook(() => useContactUsHandler('home'), { wrapper: TelemetryProvider });
    await result.current.handleContactUs();
    expect(readSentEvents().at(-1)?.details).toEqual(['contact_us', { source: 'home', destination }]);
  }
  // Checked after both rounds, so one call each also proves that the chat round opened no page and
  // the website round didn't navigate.
  expect(mockNavigate.mock.calls).toEqual([['/chat']]);
  expect(jest.mocked(openWebPage).mock.calls).toEqual([['https://ostrel.example/contact']]);

  // The flag still returns false from the last round, so this call takes the way to the website
  // and must reject.
  jest.mocked(openWebPage).mockResolvedValue(false);
  const { result } = renderHook(() => useContactUsHandler('home'), { wrapper: TelemetryProvider });
  await expect(result.current.handleContactUs()).rejects.toThrow('The contact page does not open');
});
