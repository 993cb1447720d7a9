import { getStoredRecord, setStoredText } from '@/device/storage/storage';
import { customerNotes } from '@/domain/customer/customerNotes';

/** The guest's choices about the handover of the order, apart from its time. */
interface Handover {
  /** The id of the place at the outpost where the order is left. */
  dropoffLocation?: string;
  shouldIncludeUtensils?: boolean;
}

/** Keeps the choices while this order is open, even when the app restarts. */
export function storeHandover(orderId: string, handover: Handover): void {
  if (orderId) setStoredText(customerNotes.handover, JSON.stringify({ orderId, handover }));
}

export function readHandover(orderId: string): Handover {
  const stored = getStoredRecord<{ orderId: string; handover: Handover }>(customerNotes.handover);
  return stored?.orderId === orderId ? stored.handover : {};
}
