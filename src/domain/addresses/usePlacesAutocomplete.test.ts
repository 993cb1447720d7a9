import { act, renderHook } from '@testing-library/react';

import { fetchPredictions, type GooglePrediction } from '@/services/places/fetchPredictions';

import { usePlacesAutocomplete } from './usePlacesAutocomplete';

jest.mock('@/services/places/fetchPredictions');

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const found = (description: string) => ({ predictions: [{ description } as GooglePrediction] });

it('searches once the guest pauses, and shows what was found for the newest text', async () => {
  const answers: ((answer: ReturnType<typeof found> | Promise<never>) => void)[] = [];
  jest.mocked(fetchPredictions).mockImplementation(() => new Promise((resolve) => answers.push(resolve)));
  const { result } = renderHook(() => usePlacesAutocomplete({}));
  const type = (text: string) => {
    act(() => result.current.setSearchString(text));
    act(() => jest.advanceTimersByTime(1000));
  };
  const answer = (index: number, value: Parameters<(typeof answers)[0]>[0]) => act(async () => answers[index]?.(value));

  type('48');
  act(() => result.current.setSearchString('48 P'));
  type('48 Pe');
  type('48 Bo');
  expect(jest.mocked(fetchPredictions).mock.calls.map(([{ input }]) => input)).toEqual(['48 Pe', '48 Bo']);
  await answer(1, found('48 Bowery'));
  await answer(0, found('48 Perry St'));
  expect(result.current).toMatchObject({ ...found('48 Bowery'), loading: false, noResults: false });

  type('48 Box');
  expect(result.current.loading).toBe(true);
  await answer(2, { predictions: [] });
  expect(result.current).toMatchObject({ predictions: [], loading: false, noResults: true });

  type('48 Bow');
  await answer(3, Promise.reject(new Error('Lost')));
  expect(result.current).toMatchObject({ error: new Error('Lost'), loading: false, noResults: false });
});
