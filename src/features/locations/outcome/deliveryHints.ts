import { IllusDelivery_1, IllusEmpty_1 } from '@/plinth/illustrations';

import { messages } from './messages';

/** Where the search for a delivery address has nothing to choose from, it says what to do. */
export const deliveryHints = {
  'no-predictions': {
    illustration: IllusEmpty_1,
    title: messages.noAddressTitle,
    text: messages.noAddressText,
  },
  start: { illustration: IllusDelivery_1, title: undefined, text: messages.startDelivery },
  'invalid-address': {
    illustration: IllusEmpty_1,
    title: messages.invalidAddressTitle,
    text: messages.invalidAddressText,
  },
} as const;
