import { createListener, silenceFailures } from '@/services/outside/listeningServices';
import type { CustomerRecord } from '@/services/outside/personalData';

import { sandboxPushes } from './sandboxPushes';

/** The service that sends guests messages, depending on what they do. */
export interface Braze {
  init(): Promise<void>;
  destroy(): Promise<void>;
  /** Makes all further messages go to this customer. */
  changeUser(customer: CustomerRecord): Promise<void>;
  logCustomEvent(name: string, properties?: object): Promise<void>;
  logPurchase(productId: string, price: number, currency: string, quantity: number): Promise<void>;
}

const listener = createListener('Braze', ['init', 'destroy', 'changeUser', 'logCustomEvent', 'logPurchase']);

export const braze: Braze = silenceFailures({
  ...listener,
  async init() {
    sandboxPushes.start();
    await listener.init();
  },
  async destroy() {
    sandboxPushes.stop();
    await listener.destroy();
  },
  async changeUser(customer: CustomerRecord) {
    sandboxPushes.customerId = customer.id ?? '';
    await listener.changeUser(customer);
  },
});
