import type { CartLedgerFragment } from '@/order-api/documents/Cart.generated';

import { cartMock } from '../../cart/testing/cartMock';
import type { InitialBagData, PaymentData } from '../ordering/OrderingMachineContext';
import { type PreparedCart, prepareCart } from '../preparedCart';

/** Amounts are in cents; those that are left out are 0. */
export function makeLedger(amounts: Partial<CartLedgerFragment> = {}): CartLedgerFragment {
  const none = { tax: 0, subtotal: 0, feesTotal: 0, discountsTotal: 0, creditsTotal: 0, tip: 0 };
  return { ...none, discounts: [], credits: [], fees: [], ...amounts };
}

const [soup, bowl] = prepareCart(cartMock).lineItems;

/** A pickup with two pieces of one dish for $20.00. */
export function makeCart({
  quantity = 1,
  ...changes
}: Partial<PreparedCart> & { quantity?: number } = {}): PreparedCart {
  if (!soup || !bowl) throw new Error('The cart has no dishes.');
  const ledger = changes.ledger ?? makeLedger({ subtotal: 2000 });
  const order = { id: '9001', lineItems: [{ ...soup, quantity }, bowl], ledger };
  return { ...prepareCart(order), ...changes };
}

export function makePaymentData(changes: Partial<PaymentData> = {}): PaymentData {
  const payer = { stripeCustomerId: '', stripeCustomerKey: '', stripeSession: '' };
  return { paymentMethods: [], hasDefaultPaymentMethodCard: false, availableCredit: 0, ...payer, ...changes };
}

export function makeInitialData(changes: Partial<InitialBagData> = {}): InitialBagData {
  return {
    cart: makeCart(),
    selectedTip: 0,
    availableTips: [],
    upsellItems: [],
    payment: makePaymentData(),
    ...changes,
  };
}
