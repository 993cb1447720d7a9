import { setTimeout as wait } from 'node:timers/promises';

interface Surroundings {
  platform: 'android' | 'ios';
  /** Has the SDK's JavaScript hear of an event. */
  tell: (event: string, data: object) => void;
  /** Of the sandbox's payments. */
  // biome-ignore lint/suspicious/noExplicitAny: each path answers in its own way.
  ask: (path: string, fields: object) => Promise<any>;
}

interface Settings {
  merchantIdentifier?: string;
}

interface ElementSettings {
  applePay?: object;
  customerId?: string;
  customerEphemeralKeySecret?: string;
}

/**
 * The native side of the payment vendor's SDK. It answers as the sources do that the package brings for each phone, the
 * silences included, and takes the money from the sandbox's cards.
 */
export function createVendorSide({ platform, tell, ask }: Surroundings) {
  const isIphone = platform === 'ios';
  const calls: string[] = [];
  let settings: Settings | undefined;
  let isReachable = true;
  let isLoaded = false;
  let card: string | undefined;
  let answerIntent = (_: { clientSecret?: string }) => {};

  function load(element: ElementSettings): void {
    const hasNoKey = element.customerId !== undefined && !element.customerEphemeralKeySecret;
    const isInvalid = isIphone && ((element.applePay && !settings?.merchantIdentifier) || hasNoKey);
    const problem =
      (!settings && 'Stripe has not been initialized.') ||
      (isInvalid && 'Invalid configuration') ||
      (!isReachable && 'The Internet connection appears to be offline.');
    isLoaded = !problem;
    if (isLoaded) tell('embeddedPaymentElementDidUpdateHeight', { height: 200 });
    else tell('embeddedPaymentElementLoadingFailed', { message: problem });
  }

  async function confirm(): Promise<object> {
    const method = await ask('/payments/methods', { type: 'card', number: card, expiry: '12/30', securityCode: '123' });
    const intent = new Promise<{ clientSecret?: string }>((resolve) => {
      answerIntent = resolve;
    });
    const paymentMethod = { id: method.id, paymentMethodType: 'Card' };
    tell('onConfirmHandlerCallback', { paymentMethod, shouldSavePaymentMethod: false });
    const { clientSecret } = await intent;
    if (!clientSecret) return { status: 'failed', error: 'An unknown error occurred.' };
    const { status, error } = await ask('/payments/confirm', { clientSecret, paymentMethodId: method.id });
    return { status, error: error?.message };
  }

  return {
    /** What the SDK's JavaScript has asked for, in its order. */
    calls,
    /** Whether the vendor's own servers answer. Without them, no form can load. */
    setReachable(isNow: boolean): void {
      isReachable = isNow;
    },
    /** The guest picks a new card on the vendor's own sheet. */
    pick(number: string): void {
      card = number;
      const paymentOption = { label: `•••• ${number.slice(-4)}`, image: '', paymentMethodType: 'card' };
      tell('embeddedPaymentElementDidUpdatePaymentOption', { paymentOption });
    },
    /** Android's form loads when its view is drawn. */
    show: (view: { configuration: object }) => load(view.configuration),
    /** What Android's view is told to do. */
    commands: {
      confirm: async () => tell('embeddedPaymentElementFormSheetConfirmComplete', await confirm()),
      update: () => tell('embeddedPaymentElementUpdateComplete', { status: 'succeeded' }),
    },
    module: {
      async initialise(given: Settings) {
        settings = given;
      },
      initCustomerSheet: async () =>
        settings ? {} : { error: { code: 'Failed', message: 'Stripe has not been initialized.' } },
      async createEmbeddedPaymentElement(_: object, element: ElementSettings) {
        // The answer is never there before the caller has gone on.
        await wait(1);
        if (isIphone) load(element);
        return null;
      },
      updateEmbeddedPaymentElement: async () => ({ status: 'succeeded' }),
      confirmEmbeddedPaymentElement: () => (isLoaded ? confirm() : new Promise(() => {})),
      async intentCreationCallback(answer: object) {
        answerIntent(answer);
      },
      async retrievePaymentIntent(clientSecret: string) {
        const { status, error } = await ask('/payments/intent', { clientSecret });
        const lastPaymentError = status === 'failed' ? { code: 'card_declined', message: error.message } : null;
        return { paymentIntent: { status, lastPaymentError } };
      },
    },
  };
}
