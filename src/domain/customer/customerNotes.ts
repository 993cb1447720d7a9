import { removeStoredText } from '@/device/storage/storage';

/** Under which keys the phone notes something about a customer's orders. It goes with them. */
export const customerNotes = {
  handover: 'previous_handover',
  orderHistory: 'local_order_history',
  unheardClaim: 'unheard_claim',
  wantedTime: 'previous_wanted_time',
  openGiftCardOrder: 'gift-card-open-order',
} as const;

/** A payment that is under way is no such note: somebody has to see it to its end. */
export function forgetCustomerNotes(): void {
  for (const key of Object.values(customerNotes)) removeStoredText(key);
}
