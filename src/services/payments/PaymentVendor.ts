import type { ComponentType, Ref } from 'react';

import type { IconName } from '@/plinth/icons/allIcons';

/** The guest's payment method, as the vendor's form reports it. */
export interface PaymentChoice {
  type: 'card' | 'apple_pay' | 'google_pay' | 'cashapp';
  /** A text such as "Visa ending in 4242". */
  label: string;
  /** PNG data in base64, where the vendor brings its own picture. */
  image?: string;
  /** One of the app's icons, when there is no picture. */
  icon?: IconName;
}

export interface ConfirmedMethod {
  id: string;
  type: string;
  /** Whether the guest wants to save the card. */
  shouldSetupFutureUsage: boolean;
}

/** Has the order API start the payment. Gives the secret with which the vendor can charge the guest. */
export type StartPayment = (method: ConfirmedMethod) => Promise<string>;

export type ConfirmAnswer =
  | { status: 'completed'; paymentMethodId: string }
  | { status: 'canceled' }
  /** The payment was certainly refused only if there is a `code`. Without one, the guest may still be charged. */
  | { status: 'failed'; message: string; code?: string };

export interface PaymentFormHandle {
  /**
   * Confirms the payment. The vendor may never answer, so the caller needs a time limit. It rejects only when
   * `startPayment` does.
   * Without `startPayment`, it gives the payment method, which the order API then charges.
   */
  confirm: (startPayment?: StartPayment) => Promise<ConfirmAnswer>;
  /** Whether the form shows a method that the guest hasn't confirmed yet, such as a card that they are typing. */
  checkIfChoosing: () => boolean;
  /**
   * Gives the id of the saved card that the form shows before the guest has chosen anything. Forms that report that card
   * as the choice don't need this.
   */
  getShownCard?: () => string | undefined;
}

/** The payer, the amount, and the address to which a guest returns after paying outside the app. */
export interface PaymentFormSettings {
  /** The total in cents, which may be 0. */
  amount: number;
  stripeCustomerId: string;
  /** Gives the vendor's form access to the customer's saved cards. */
  stripeCustomerKey: string;
  sessionId: string;
  /** A path of the app. */
  returnPath: string;
  /** Whether the app can follow a payment at the order API. Then the form also offers methods that take longer. */
  isPollingEnabled: boolean;
  /** Whether phones keep each new card for later orders without asking the guest. */
  keepsNewCards?: boolean;
}

export interface PaymentFormProps extends PaymentFormSettings {
  ref: Ref<PaymentFormHandle>;
  /** Is called for each choice, even for the same one again; with undefined when the choice is no longer possible. */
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
  /** Gives a new setup secret, as each one saves only one card. It is empty after a failure. */
  renewSetupIntentSecret: () => Promise<string>;
  /** Is called when the sheet has closed, with the last chosen payment method, if there is one. */
  onResult: (paymentMethodId?: string) => void;
  /** Is called in place of `onResult` when the sheet has failed. */
  onError: () => void;
}

/** A payment vendor. Card numbers and secrets stay inside it. */
export interface PaymentVendor {
  /** Prepares the vendor's own code. The parts below need this first. */
  start?: () => Promise<void>;
  PaymentForm: ComponentType<PaymentFormProps>;
  WalletButton: ComponentType<WalletButtonProps>;
  SavedCards: ComponentType<SavedCardsProps>;
  /** Handles the address with which a guest returns to the app after paying outside it. */
  takeReturnUrl: (url: string) => Promise<void>;
}
