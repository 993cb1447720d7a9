import { getPaymentMethodIcon } from './getPaymentMethodIcon';

it.each([
  [' Google_Pay ', 'IconGooglePay'],
  ['AMERICAN-EXPRESS', 'IconCcAmex'],
  ['Apple Pay', 'IconApplePayPayment'],
  ['constructor', 'IconCreditCard'],
  [undefined, 'IconCreditCard'],
])('draws %j as %s', (brand, icon) => {
  expect(getPaymentMethodIcon(brand)).toBe(icon);
});
