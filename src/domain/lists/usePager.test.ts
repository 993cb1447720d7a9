import { act, renderHook, waitFor } from '@testing-library/react';
import { useIsFocused } from 'expo-router';

import { createPagerMachine } from './pagerMachine';
import { usePager } from './usePager';

jest.mock('expo-router', () => ({ useIsFocused: jest.fn(() => true) }));

interface Dish {
  id: string;
  isSoldOut: boolean;
}

const machine = createPagerMachine<Dish>();

it('keeps its list on a return to the screen, but not for another restaurant', async () => {
  const answer = (...ids: string[]) => ({ items: ids.map((id) => ({ id, isSoldOut: false })), hasMore: false });
  const load = jest.fn(async () => answer('tea', 'soup'));
  load.mockResolvedValueOnce({ items: [{ id: 'tea', isSoldOut: true }], hasMore: false });
  const { result, rerender } = renderHook(({ source }) => usePager(machine, { load, source, onReturn: 'refetch' }), {
    initialProps: { source: '101' },
  });
  const getDishes = () => result.current.items.map(({ id, isSoldOut }) => `${id}${isSoldOut ? ' (sold out)' : ''}`);
  await waitFor(() => expect(getDishes()).toEqual(['tea (sold out)']));

  for (const isFocused of [false, true]) {
    jest.mocked(useIsFocused).mockReturnValue(isFocused);
    await act(async () => rerender({ source: '101' }));
  }
  await waitFor(() => expect(getDishes()).toEqual(['tea (sold out)', 'soup']));

  await act(async () => rerender({ source: '104' }));
  await waitFor(() => expect(getDishes()).toEqual(['tea', 'soup']));
  expect(load).toHaveBeenCalledTimes(3);
});
