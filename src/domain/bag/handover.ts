import { getStoredText, setStoredText } from '@/device/storage/storage';
import { customerNotes } from '@/domain/customer/customerNotes';

/** What the guest has chosen about how the order is handed over, beside its time. */
interface Handover {
  /** The id of the place at the outpost where the order is left. */
  dropoffLocation?: string;
  shouldIncludeUtensils?: boolean;
}

/** Keeps the choice for as long as this order is open, also over a restart. */
export function storeHandover(orderId: string, handover: Handover): void {
  if (orderId) setStoredText(customerNotes.handover, JSON.stringify({ orderId, handover }));
}

export function readHandover(orderId: string): Handover {
  try {
    const stored = JSON.parse(getStoredText(customerNotes.handover) ?? 'null');
    return stored?.orderId === orderId ? stored.handover : {};
  } catch {
    return {};
  }
}
