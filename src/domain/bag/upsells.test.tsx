import { act, waitFor } from '@testing-library/react';

import { readSentEvents } from '@/services/outside/sentEvents';

import { findProduct } from '../../../sandbox/kitchen/menuProduct';
import { openBag } from './testing/openBag';

jest.mock('expo-router', () => ({
  useRouter: () => ({}),
  useLocalSearchParams: () => ({}),
  useIsFocused: () => true,
  useNavigation: () => ({ isFocused: () => true }),
}));

beforeEach(() => void jest.spyOn(console, 'info').mockImplementation());

it('reports the reason for a refused extra in the words that the guest reads', async () => {
  const { sandbox, rules, bag, start } = await openBag();
  await start();
  const add = () => act(() => bag.current.addUpsell({ productId: 'cloudy-lemonade-101', productName: 'Lemonade' }));
  const expectReport = (message?: string) =>
    waitFor(() => expect(readSentEvents().flatMap(({ details }) => details)).toContainEqual({ message }));
  const lemonade = findProduct(sandbox.world.restaurants, 'cloudy-lemonade-101')?.product;
  if (lemonade) lemonade.outOfStock = true;
  add();
  await waitFor(() => expect(bag.current.stack).toMatchObject([{ palette: 'caution', autoHideTimeout: 1800 }]));
  await expectReport(bag.current.notices[0]);

  const fieldErrors = [{ field: 'quantity', message: 'One lemonade at most.' }];
  rules.add({ operation: 'AddUpsellToBag', member: { __typename: 'ValidationError', message: '', fieldErrors } });
  add();
  await expectReport('One lemonade at most.');
});
