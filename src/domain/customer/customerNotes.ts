import { removeStoredText } from '@/device/storage/storage';

/** The storage keys for notes about a customer's orders. The notes are deleted when the customer signs out. */
export const customerNotes = {
  cartChange: 'cart_change_under_way',
  cartEdits: 'cart_edits_under_way',
  handover: 'previous_handover',
  orderHistory: 'local_order_history',
  unheardClaim: 'unheard_claim',
  wantedTime: 'previous_wanted_time',
  failedRefunds: 'failed_refunds',
  openGiftCardOrder: 'gift-card-open-order',
} as const;

/** Deletes the notes. A payment under way isn't one of them, because the app must still follow it to its end. */
export function forgetCustomerNotes(): void {
  for (const key of Object.values(customerNotes)) removeStoredText(key);
}
