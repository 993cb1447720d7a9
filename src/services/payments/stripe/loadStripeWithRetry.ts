import type { Stripe } from '@stripe/stripe-js';
import { loadStripe } from '@stripe/stripe-js/pure';

interface RetryOptions {
  maxRetries?: number;
  /** The delay before the first retry, in ms. It grows by the same time with each further one. */
  retryDelayMs?: number;
}

/** Loads the vendor's script. Its host may be out of reach for a moment, so this tries again. */
export async function loadStripeWithRetry(
  publishableKey: string,
  { maxRetries = 3, retryDelayMs = 500 }: RetryOptions = {},
  attempt = 0,
): Promise<Stripe | null> {
  try {
    return await loadStripe(publishableKey);
  } catch (error) {
    if (attempt >= maxRetries) throw error;
    await new Promise((resolve) => setTimeout(resolve, retryDelayMs * (attempt + 1)));
    return loadStripeWithRetry(publishableKey, { maxRetries, retryDelayMs }, attempt + 1);
  }
}
