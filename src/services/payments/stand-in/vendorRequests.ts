import { getPaymentMethodIcon } from '@/common/payments/getPaymentMethodIcon';
import { getSandboxUrl } from '@/services/outside/requests';

import type { ConfirmAnswer } from '../PaymentVendor';

/** After this time the outcome is unknown here, and the order API must be asked. */
const PATIENCE_MS = 10_000;

async function ask<Answer>(call: string, body: object): Promise<Answer> {
  const response = await fetch(getSandboxUrl(`/payments/${call}`).href, {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify(body),
    signal: AbortSignal.timeout(PATIENCE_MS),
  });
  if (!response.ok) throw new Error(`The payment vendor answered with ${response.status}`);
  return response.json();
}

export interface VendorMethod {
  id: string;
  type: 'card' | 'apple_pay' | 'google_pay' | 'cashapp';
  brand: string | null;
  label: string;
}

export interface VendorCard extends VendorMethod {
  expirationState: 'OK' | 'NEARING' | 'EXPIRED';
  isDefault: boolean;
}

/** The message is for the guest. */
export interface VendorError {
  message: string;
  code?: string;
}

export interface TypedCard {
  number: string;
  expiry: string;
  securityCode: string;
  zipCode: string;
}

export const addMethod = (method: { type: VendorMethod['type'] } & Partial<TypedCard>) =>
  ask<VendorMethod | { error: VendorError }>('methods', method);

export const listCards = (customerSecret: string) => ask<{ cards: VendorCard[] }>('cards', { customerSecret });

export const removeCard = (customerSecret: string, cardId: string) =>
  ask<{ cards: VendorCard[] }>('remove-card', { customerSecret, cardId });

export const saveCard = (setupIntentSecret: string, paymentMethodId: string) =>
  ask<{ card: VendorCard } | { error: VendorError }>('setup', { setupIntentSecret, paymentMethodId });

interface IntentAnswer {
  status: 'completed' | 'failed' | 'action_needed' | 'unconfirmed' | 'canceled';
  error?: VendorError;
  stepUrl?: string;
}

interface Payment {
  clientSecret: string;
  paymentMethodId: string;
  /** The address to which a guest returns after paying outside the app. */
  returnUrl?: string;
}

/**
 * Takes a payment. When the guest must confirm it first, `askGuest` shows them the page. It resolves when they are
 * back, whatever they chose.
 */
export async function takePayment(
  payment: Payment,
  askGuest: (stepUrl: string) => Promise<void>,
): Promise<ConfirmAnswer> {
  try {
    let answer = await ask<IntentAnswer>('confirm', payment);
    if (answer.status === 'action_needed') {
      await askGuest(answer.stepUrl ?? '');
      answer = await ask<IntentAnswer>('intent', { clientSecret: payment.clientSecret });
    }
    if (answer.status === 'completed') return { status: 'completed', paymentMethodId: payment.paymentMethodId };
    if (answer.status === 'action_needed') return { status: 'canceled' };
    return { status: 'failed', message: answer.error?.message ?? '', code: answer.error?.code };
  } catch {
    return { status: 'failed', message: '' };
  }
}

export const getMethodIcon = ({ type, brand }: Pick<VendorMethod, 'type' | 'brand'>) =>
  getPaymentMethodIcon(brand ?? type);
