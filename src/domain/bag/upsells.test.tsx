import { act, waitFor } from '@testing-library/react';

import { readSentEvents } from '@/services/outside/sentEvents';

import { findProduct } from '../../../sandbox/kitchen/menuProduct';
import { openBag } from './testing/openBag';

jest.mock('expo-router', () => ({
  useRouter: () => ({}),
  useLocalSearchParams: () => ({}),
  useIsFocused: () => true,
}));

beforeEach(() => void jest.spyOn(console, 'info').mockImplementation());

it('reports the reason for a refused extra in the words that the guest reads', async () => {
  const { sandbox, bag, start } = await openBag();
  await start();
  const lemonade = findProduct(sandbox.world.restaurants, 'cloudy-lemonade-101')?.product;
  if (lemonade) lemonade.outOfStock = true;
  act(() => bag.current.addUpsell({ productId: 'cloudy-lemonade-101', productName: 'Lemonade' }));
  await waitFor(() => expect(bag.current.stack).toMatchObject([{ palette: 'caution', autoHideTimeout: 1800 }]));
  const [message] = bag.current.notices;
  await waitFor(() =>
    expect(readSentEvents().flatMap(({ details }) => details)).toEqual(expect.arrayContaining([{ message }])),
  );
});
