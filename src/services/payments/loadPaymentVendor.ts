import { getEnvVars } from '@/common/settings/getEnvVars';

import type { PaymentVendor } from './PaymentVendor';

/** Brings what takes payments, which no other screen needs. In a file of its own, so that a test can hand out another. */
export async function loadPaymentVendor(): Promise<PaymentVendor> {
  const { paymentVendor } = getEnvVars().STRIPE_PUBLIC_KEY
    ? await import('./stripe/stripeVendor')
    : await import('./stand-in/standInVendor');
  await paymentVendor.start?.();
  return paymentVendor;
}
