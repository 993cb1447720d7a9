const icons = {
  card: 'IconCreditCard',
  visa: 'IconCcVisa',
  mastercard: 'IconCcMasterCard',
  americanexpress: 'IconCcAmex',
  amex: 'IconCcAmex',
  discover: 'IconCcDiscover',
  applepay: 'IconApplePayPayment',
  googlepay: 'IconGooglePay',
  cashapp: 'IconCashApp',
  link: 'IconLink',
} as const;

type PaymentMethodIcon = (typeof icons)[keyof typeof icons];

const iconsByBrand = new Map<string, PaymentMethodIcon>(Object.entries(icons));

/** The icon of a brand, however it is written: "American Express", "american_express" and "AMEX" are the same. */
export function getPaymentMethodIcon(brand: string | null | undefined): PaymentMethodIcon {
  const normalisedBrand = brand?.replace(/[\s_-]+/g, '').toLowerCase() ?? '';
  return iconsByBrand.get(normalisedBrand) ?? 'IconCreditCard';
}
