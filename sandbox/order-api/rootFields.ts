import { giftCardFields } from '../gift-cards/giftCardFields.ts';
import { receiptFields } from '../in-store/receiptFields.ts';
import { orderFields } from '../orders/orderFields.ts';
import { peopleFields } from '../people/peopleFields.ts';
import { restaurantFields } from '../restaurants/restaurantFields.ts';
import { rewardFields } from '../rewards/rewardFields.ts';
import type { RootFields } from './types.ts';

/** Every query and mutation that the sandbox answers, by the name of its field. */
export const rootFields: RootFields = {
  ...peopleFields,
  ...restaurantFields,
  ...orderFields,
  ...rewardFields,
  ...giftCardFields,
  ...receiptFields,
};
