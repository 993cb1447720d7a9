import type { Stripe } from '@stripe/stripe-js';
import { loadStripe } from '@stripe/stripe-js/pure';

interface RetryOptions {
  maxRetries?: number;
  /** Before the first retry, in ms; each further one waits that much longer. */
  retryDelayMs?: number;
}

/** The vendor's script comes from a host of its own, which may be out of reach for a moment. */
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
