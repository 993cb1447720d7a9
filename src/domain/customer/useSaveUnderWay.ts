import { useSyncExternalStore } from 'react';

import { createListeners } from '@/common/functions/createListeners';

import { useCustomer } from './customer';

/** By customer and record. */
const savesUnderWay = new Map<string, unknown>();
const changes = createListeners();

/**
 * What a form has sent, from the press until the order API has answered. This outlives the form: when the customer opens
 * it again meanwhile, it starts with what was sent, and the next save waits. Otherwise that one would undo the first, as it
 * sends all values.
 */
export function useSaveUnderWay<Sent>(record: string): [Sent | undefined, (sent: Sent | undefined) => void] {
  const { customer } = useCustomer();
  const key = `${customer.id} ${record}`;
  const sent = useSyncExternalStore(changes.follow, () => savesUnderWay.get(key));
  const setSent = (newest: Sent | undefined) => {
    if (newest === undefined) savesUnderWay.delete(key);
    else savesUnderWay.set(key, newest);
    changes.tell();
  };
  return [sent as Sent | undefined, setSent];
}
