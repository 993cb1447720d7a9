import { noop } from '@/common/functions/functions';
import { askConsent, checkConsent, followConsent } from '@/services/consent/consent';
import { createListener, silenceFailures } from '@/services/outside/listeningServices';
import type { CustomerRecord } from '@/services/outside/personalData';
import { waitForFirstScreen } from '@/services/outside/requests';

import { getBrazeNativeCredentials } from './getBrazeNativeCredentials';
import { removeInAppMessages } from './InAppMessageQueue';
import { sandboxPushes } from './sandboxPushes';

/** The service that sends guests messages, depending on what they do. */
export interface Braze {
  init(): Promise<void>;
  destroy(): Promise<void>;
  /** Makes all further messages go to this customer. */
  changeUser(customer: CustomerRecord): Promise<void>;
  /** Makes the next person on this device a guest, who gets no message of the last customer. */
  forgetCustomer(): Promise<void>;
  logCustomEvent(name: string, properties?: object): Promise<void>;
  logPurchase(productId: string, price: number, currency: string, quantity: number): Promise<void>;
}

const listener: Braze = createListener('Braze', [
  'init',
  'destroy',
  'changeUser',
  'forgetCustomer',
  'logCustomEvent',
  'logPurchase',
]);

const standIn: Braze = {
  ...listener,
  async init() {
    sandboxPushes.start();
    await listener.init();
  },
  async destroy() {
    sandboxPushes.stop();
    await listener.destroy();
  },
  async changeUser(customer) {
    sandboxPushes.customerId = customer.id ?? '';
    await listener.changeUser(customer);
  },
  async forgetCustomer() {
    sandboxPushes.customerId = '';
    removeInAppMessages();
    await listener.forgetCustomer();
  },
};

/** The company's package loads with the first call that the guest allows. The calls reach it in their order. */
function openLate(apiKey: string, endpoint: string): Braze {
  let opened: Promise<Braze> | undefined;

  async function load(): Promise<Braze> {
    await waitForFirstScreen();
    const { openBraze } = await import('./openBraze');
    return checkConsent('advertising') ? openBraze(apiKey, endpoint) : listener;
  }

  async function open(): Promise<Braze> {
    if (!(await askConsent('advertising'))) return listener;
    opened ??= load();
    return opened;
  }

  async function destroy(): Promise<void> {
    const last = opened;
    opened = undefined;
    await (await last)?.destroy();
  }

  followConsent(() => {
    if (!checkConsent('advertising')) destroy().catch(noop);
  });

  return {
    init: async () => (await open()).init(),
    destroy,
    changeUser: async (customer) => (await open()).changeUser(customer),
    forgetCustomer: async () => (await open()).forgetCustomer(),
    logCustomEvent: async (name, properties) => (await open()).logCustomEvent(name, properties),
    logPurchase: async (...purchase) => (await open()).logPurchase(...purchase),
  };
}

const { apiKey, endpoint } = getBrazeNativeCredentials();

export const braze: Braze = silenceFailures(apiKey && endpoint ? openLate(apiKey, endpoint) : standIn);
