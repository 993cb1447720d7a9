import { createListener, silenceFailures } from '@/services/outside/listeningServices';
import type { CustomerRecord } from '@/services/outside/personalData';

/** Sends guests messages that fit what they do. */
export interface Braze {
  init(): Promise<void>;
  destroy(): Promise<void>;
  /** From now on messages are for this customer. */
  changeUser(customer: CustomerRecord): Promise<void>;
  logCustomEvent(name: string, properties?: object): Promise<void>;
  logPurchase(productId: string, price: number, currency: string, quantity: number): Promise<void>;
}

export const braze: Braze = silenceFailures(
  createListener('Braze', ['init', 'destroy', 'changeUser', 'logCustomEvent', 'logPurchase']),
);

const messaging = {
  ...braze,
  /** Messages follow a customer, never a guest. */
  async syncCustomer(customer: CustomerRecord): Promise<void> {
    if (customer.id) await braze.changeUser(customer);
  },
};

export function useBraze(): typeof messaging {
  return messaging;
}
