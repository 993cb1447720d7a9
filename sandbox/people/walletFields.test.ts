/*
 * Removes the default card of a customer who has three, and expects the lowest remaining id,
 * '3002', to take over.
 */
import { TestApi } from '../orders/testApi.ts';

test('the first card left takes the place of a removed default card', async () => {
  const api = new TestApi();
  api.world.people.signInAs(api.csrf, 'regular');
  await api.ask('mutation { deletePaymentMethodCard(input: { id: "3001" }) { id } }');
  expect(await api.ask('{ paymentMethodCards { id isDefault } }')).toEqual([
    { id: '3002', isDefault: true },
    { id: '3003', isDefault: false },
  ]);
});
