import { act, render } from '@testing-library/react';

import { SlideMedia } from './SlideMedia';

jest.mock('expo-router', () => ({ useIsFocused: () => true }));

it('plays a film again when the app comes back to the front', async () => {
  const play = jest.spyOn(HTMLMediaElement.prototype, 'play').mockResolvedValue();
  const pause = jest.spyOn(HTMLMediaElement.prototype, 'pause').mockImplementation();
  const film = { type: 'video', source: 'https://films.example/kale.mp4', alt: 'Kale' } as const;
  render(<SlideMedia item={film} isActive options={{}} />);
  for (const state of ['hidden', 'visible'] as const) {
    jest.spyOn(document, 'visibilityState', 'get').mockReturnValue(state);
    await act(async () => document.dispatchEvent(new Event('visibilitychange')));
  }
  expect([play, pause].map(({ mock }) => mock.calls.length)).toEqual([2, 1]);
});
