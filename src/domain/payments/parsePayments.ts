import { convertPriceToFloat } from '@/common/money/convertPriceToFloat';
import { capitalizeFirstLetter } from '@/common/text/text';
import type { OrderPayment } from '@/order-api/schemaTypes.generated';

export const RefundStatus = {
  FULL: 'full',
  PARTIAL: 'partial',
  NONE: 'none',
} as const;

export type RefundStatus = (typeof RefundStatus)[keyof typeof RefundStatus];

type Payment = Pick<OrderPayment, 'amountInCents' | 'processor' | 'type' | 'last4' | 'refunded' | 'refundedAmount'>;

type PaymentType = 'GIFT_CARD' | 'STIPEND' | 'CREDIT_CARD';

/** All processors that aren't listed here charge cards. */
const typesByProcessor = new Map<string, PaymentType>([
  ['PaytronixGiftCard', 'GIFT_CARD'],
  ['Stipend', 'STIPEND'],
]);

/** The first brand that the card's type contains counts. */
const cardIcons = [
  ['visa', 'IconCcVisa'],
  ['mastercard', 'IconCcMasterCard'],
  ['american express', 'IconCcAmex'],
  ['amex', 'IconCcAmex'],
  ['discover', 'IconCcDiscover'],
] as const;

type PaymentIcon = (typeof cardIcons)[number][1] | 'IconCreditCard' | 'IconPromo' | 'IconCredit';

type Refund =
  | { status: typeof RefundStatus.NONE }
  | { status: typeof RefundStatus.FULL | typeof RefundStatus.PARTIAL; refundedAmount: number };

/** One payment of an order, as the screen shows it. Amounts are in dollars. */
export type ParsedPayment = {
  amount: number;
  type: PaymentType;
  /** The card's brand and last digits. */
  metadata?: string;
  icon?: PaymentIcon;
  refund: Refund;
};

function getIcon(type: PaymentType, cardType: string | undefined): PaymentIcon | undefined {
  if (type === 'GIFT_CARD') return 'IconPromo';
  if (type === 'STIPEND') return 'IconCredit';
  if (!cardType) return undefined;
  return cardIcons.find(([brand]) => cardType.includes(brand))?.[1] ?? 'IconCreditCard';
}

function getRefund({ refunded, refundedAmount }: Payment): Refund {
  if (!refundedAmount || refundedAmount < 0) return { status: RefundStatus.NONE };
  return {
    status: refunded ? RefundStatus.FULL : RefundStatus.PARTIAL,
    refundedAmount: convertPriceToFloat(refundedAmount),
  };
}

function parsePayment(payment: Payment): ParsedPayment {
  const type = typesByProcessor.get(payment.processor) ?? 'CREDIT_CARD';
  const cardType = payment.type?.toLowerCase();
  return {
    amount: convertPriceToFloat(payment.amountInCents),
    type,
    metadata: cardType && [capitalizeFirstLetter(cardType), payment.last4].filter(Boolean).join(' '),
    icon: getIcon(type, cardType),
    refund: getRefund(payment),
  };
}

export function parsePayments(payments: readonly Payment[] | null | undefined): ParsedPayment[] {
  return payments?.map(parsePayment) ?? [];
}
