import type { ComponentType, Ref } from 'react';

import type { IconName } from '@/plinth/icons/allIcons';

/** What the guest pays with, as the vendor's form reports it. */
export interface PaymentChoice {
  type: 'card' | 'apple_pay' | 'google_pay' | 'cashapp';
  /** Such as "Visa ending in 4242". */
  label: string;
  /** PNG data in base64, where the vendor brings its own picture. */
  image?: string;
  /** One of the app's icons instead. */
  icon?: IconName;
}

export interface ConfirmedMethod {
  id: string;
  type: string;
  /** The guest wants to find the card again next time. */
  shouldSetupFutureUsage: boolean;
}

/** Has the order API start the payment, and gives the secret by which the vendor may take it. */
export type StartPayment = (method: ConfirmedMethod) => Promise<string>;

export type ConfirmAnswer =
  | { status: 'completed'; paymentMethodId: string }
  | { status: 'canceled' }
  /** Only with a code was it refused for certain. Without one, money may be on its way. */
  | { status: 'failed'; message: string; code?: string };

export interface PaymentFormHandle {
  /**
   * Takes the payment. The vendor may stay silent: its caller gives up at some time. It rejects only when `startPayment`
   * does.
   * Without `startPayment` it names the payment method, for the order API to charge.
   */
  confirm: (startPayment?: StartPayment) => Promise<ConfirmAnswer>;
  /** Whether the form shows another way to pay than the guest has chosen so far, such as a card that is being typed. */
  checkIfChoosing: () => boolean;
}

/** Who pays, how much, and where a payment comes back to that has left the app. */
export interface PaymentFormSettings {
  /** Cents. */
  amount: number;
  stripeCustomerId: string;
  /** Opens the customer's saved cards to the vendor's form. */
  stripeCustomerKey: string;
  sessionId: string;
  /** A path of the app. */
  returnPath: string;
  /** The order API tells later whether the money has come, so ways to pay that take longer are welcome. */
  isPollingEnabled: boolean;
}

export interface PaymentFormProps extends PaymentFormSettings {
  ref: Ref<PaymentFormHandle>;
  /** On each choice, the same one again included; nothing when the choice is no longer possible. */
  onChoose: (choice: PaymentChoice | undefined) => void;
  onError: (message: string) => void;
  onUpdatingTotal: (isUpdating: boolean) => void;
}

export interface WalletButtonProps {
  isDisabled?: boolean;
  onPress: () => void;
}

export interface SavedCardsProps {
  customerId: string;
  setupIntentSecret: string;
  customerSessionClientSecret: string;
  /** Closed, with the payment method that was chosen last, if any. */
  onResult: (paymentMethodId?: string) => void;
}

/** A payment vendor. Card numbers and secrets stay inside it. */
export interface PaymentVendor {
  /** Makes the vendor's own code ready. None of the parts below works before. */
  start?: () => Promise<void>;
  PaymentForm: ComponentType<PaymentFormProps>;
  WalletButton: ComponentType<WalletButtonProps>;
  SavedCards: ComponentType<SavedCardsProps>;
  /** Takes an address by which a payment outside the app has come back to it. */
  takeReturnUrl: (url: string) => Promise<void>;
}
