import { createClient } from '@/order-api/createClient';
import { fakeOrderApi } from '@/order-api/testing/fakeOrderApi';

import { askForOrderIds } from './sentGiftCard';

/** Beside an empty list, an old gift card would look like the one that was just sent. */
it('takes a missing list for an empty one, but no list that has failed', async () => {
  const client = createClient({ errorHandlerReference: {}, logOutHandlerReference: {} });
  const { answers } = fakeOrderApi({ GiftCardPurchaseHistory: { data: { giftCardPurchaseHistory: null } } });
  expect(await askForOrderIds(client)).toEqual([]);
  const errors = [{ message: 'Broken', path: ['giftCardPurchaseHistory'] }];
  answers.GiftCardPurchaseHistory = { data: { giftCardPurchaseHistory: null }, errors };
  await expect(askForOrderIds(client)).rejects.toThrow('Broken');
});
