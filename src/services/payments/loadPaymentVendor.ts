import { getEnvVars } from '@/common/settings/getEnvVars';

import type { PaymentVendor } from './PaymentVendor';

/** Loads the payment vendor's code, which no other screen needs. It has its own file, so that a test can replace it. */
export async function loadPaymentVendor(): Promise<PaymentVendor> {
  const { paymentVendor } = getEnvVars().STRIPE_PUBLIC_KEY
    ? await import('./stripe/stripeVendor')
    : await import('./stand-in/standInVendor');
  await paymentVendor.start?.();
  return paymentVendor;
}
