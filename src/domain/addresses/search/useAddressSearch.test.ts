import { act, renderHook } from '@testing-library/react';

import type { AddressSuggestion } from './AddressSuggestion';
import { useAddressAutocomplete } from './useAddressSearch';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const found = (text: string) => [{ id: text, text } as AddressSuggestion];

function renderSearch() {
  const answers = new Map<string, (answer: AddressSuggestion[] | Promise<never>) => void>();
  const findAddresses = jest.fn(
    (text: string) => new Promise<AddressSuggestion[]>((resolve) => answers.set(text, resolve)),
  );
  const { result } = renderHook(() => useAddressAutocomplete(findAddresses));
  return {
    result,
    getSearched: () => findAddresses.mock.calls.map(([text]) => text),
    type: (text: string, pause = 1000) => {
      act(() => result.current.setSearchString(text));
      act(() => jest.advanceTimersByTime(pause));
    },
    answer: (text: string, answer: AddressSuggestion[] | Promise<never>) =>
      act(async () => answers.get(text)?.(answer)),
  };
}

it('searches once the customer pauses, and shows only what was found for the newest text', async () => {
  const { result, getSearched, type, answer } = renderSearch();
  type('48');
  type('48 P', 100);
  type('48 Pe');
  type('48 Bo');
  expect(result.current).toMatchObject({ loading: true, noResults: false });
  await answer('48 Bo', found('48 Bowery'));
  await answer('48 Pe', found('48 Perry St'));
  expect(result.current).toMatchObject({ suggestions: found('48 Bowery'), loading: false });
  expect(getSearched()).toEqual(['48 Pe', '48 Bo']);
});

it('shows the results of a known text at once, and cancels the pending search', async () => {
  const { result, getSearched, type, answer } = renderSearch();
  type('48 Pe');
  await answer('48 Pe', found('48 Perry St'));
  type('48 Per', 100);
  type('48 Pe');
  expect(result.current).toMatchObject({ suggestions: found('48 Perry St'), loading: false });
  // A further blank makes it a different text.
  type('48 Pe ');
  expect(getSearched()).toEqual(['48 Pe', '48 Pe ']);
});

it('ignores blanks when it checks whether a text is long enough', () => {
  const { result, getSearched, type } = renderSearch();
  type('48 ');
  expect(result.current).toMatchObject({ loading: false, noResults: true });
  expect(getSearched()).toEqual([]);
});

it('does not take a failure for an empty answer, and searches the text again once the network is back', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const { result, getSearched, type, answer } = renderSearch();
  type('48 Pe');
  await answer('48 Pe', Promise.reject(new Error('Lost')));
  expect(result.current).toMatchObject({ error: new Error('Lost'), loading: false, noResults: false });
  for (const isOnline of [false, true]) {
    jest.spyOn(navigator, 'onLine', 'get').mockReturnValue(isOnline);
    await act(async () => void window.dispatchEvent(new Event(isOnline ? 'online' : 'offline')));
  }
  act(() => jest.advanceTimersByTime(1000));
  await answer('48 Pe', []);
  expect(result.current).toMatchObject({ error: undefined, noResults: true });
  expect(getSearched()).toEqual(['48 Pe', '48 Pe']);
});
