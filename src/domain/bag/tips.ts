import { useIntl } from 'react-intl';

import { useFormatPrice } from '@/common/money/useFormatPrice';
import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import type { CartLedgerFragment } from '@/order-api/documents/Cart.generated';

type Amounts = Pick<CartLedgerFragment, 'subtotal' | 'discountsTotal'>;

/** The largest tip that an order takes, in cents. */
export function getMaxTipAmount(ledger?: Partial<Amounts> | null): number {
  return Math.max(0, Math.floor((ledger?.subtotal ?? 0) - (ledger?.discountsTotal ?? 0)));
}

/** Whole cents. Whoever offers a tip and whoever works it out anew round it here. */
export function getRoundedValueOfPercentage(percentage: number, total: number): number {
  return Math.round((total * percentage) / 100) || 0;
}

/** What the flag offers on a channel: percentages, 0 for no tip, and `CUSTOM`. */
export type TipValue = number | string;

const CUSTOM = 'CUSTOM';

interface TippedOrder {
  restaurantId: string;
  orderChannel: string;
  maxTipAmount: number;
}

interface TippingRules {
  /** By channel. */
  dynamicTips: Readonly<Record<string, unknown>>;
  /** The restaurants where a pickup can be tipped; "all" ahead stands for every one. */
  tippedRestaurants: readonly unknown[];
}

function readPresets(presets: unknown): { value: TipValue; isDefault: boolean }[] {
  if (!Array.isArray(presets)) return [];
  return presets.flatMap((preset) => {
    const value: unknown = preset?.value;
    return typeof value === 'number' || typeof value === 'string'
      ? { value, isDefault: Boolean(preset.isDefault) }
      : [];
  });
}

type OfferedTips = TippedOrder & { availableTips: readonly TipValue[]; tippedRestaurants: readonly unknown[] };

function checkIfTippingIsOffered(order: OfferedTips): boolean {
  const { orderChannel, availableTips, maxTipAmount, restaurantId, tippedRestaurants } = order;
  if (maxTipAmount <= 0 || availableTips.length === 0) return false;
  if (orderChannel === 'delivery' || orderChannel === 'outpost') return true;
  const isTippedRestaurant = tippedRestaurants[0] === 'all' || tippedRestaurants.map(String).includes(restaurantId);
  return orderChannel === 'pickup' && isTippedRestaurant;
}

/** The tips on offer, and the one to begin with. Where nobody can choose a tip, there is none. */
export function getTips(
  order: TippedOrder,
  { dynamicTips, tippedRestaurants }: TippingRules,
): { selectedTip: number; availableTips: TipValue[] } {
  const presets = readPresets(dynamicTips[order.orderChannel || 'pickup']);
  const availableTips = presets.map(({ value }) => value);
  const preset = presets.find(({ isDefault }) => isDefault) ?? presets[0];
  const isOffered = checkIfTippingIsOffered({ ...order, availableTips, tippedRestaurants });
  const selectedTip = isOffered ? getRoundedValueOfPercentage(Number(preset?.value), order.maxTipAmount) : 0;
  return { selectedTip, availableTips };
}

/**
 * The tip after the bag has changed: one that was picked from the list stays the same percentage, any other stays the
 * same amount as long as the order takes it.
 */
export function getNewTip(
  selectedTip: number,
  previousMaxTipAmount: number,
  availableTips: readonly TipValue[],
  ledger?: Partial<Amounts> | null,
): number {
  const maxTipAmount = getMaxTipAmount(ledger);
  const percentage = availableTips.find(
    (value) =>
      typeof value === 'number' &&
      previousMaxTipAmount > 0 &&
      getRoundedValueOfPercentage(value, previousMaxTipAmount) === selectedTip,
  );
  return typeof percentage === 'number'
    ? getRoundedValueOfPercentage(percentage, maxTipAmount)
    : Math.min(selectedTip, maxTipAmount);
}

/** Whole cents of what a guest types as dollars; anything but an amount above 0 is no tip. */
export function parseTipInDollars(text: string): number {
  const cents = Math.round(Number(text) * 100);
  return Number.isFinite(cents) && cents > 0 ? cents : 0;
}

/** Whether this order can be tipped at all. */
export function useTippingEnabled(order: TippedOrder & { availableTips: readonly TipValue[] }): boolean {
  const tippedRestaurants = useFeatureFlag('DEZO-1149-short-target-tipping-by-location-enabled');
  return checkIfTippingIsOffered({ ...order, tippedRestaurants });
}

export interface TipOption {
  value: string;
  label: string;
  /** Cents; the guest's own amount has none yet. */
  amount?: number;
  helperText?: string;
  accessibilityHint: string;
}

const messages = {
  custom: { id: 'QhuF27', defaultMessage: 'Custom' },
  none: { id: 'oWQ7cN', defaultMessage: 'No tip' },
  percentageHint: { id: 'rPqY8H', defaultMessage: 'Selects "{tip} ({amount})" tip option' },
  noneHint: { id: 'ZtXK94', defaultMessage: 'Selects "No tip" option' },
  customHint: { id: 'rv/deF', defaultMessage: 'Selects "Custom" tip option' },
} as const;

/** The tips to choose from, each with what it comes to. */
export function useBagTips({
  maxTipAmount,
  availableTips,
}: {
  maxTipAmount: number;
  availableTips: readonly TipValue[];
}): TipOption[] {
  const { formatMessage } = useIntl();
  const formatPrice = useFormatPrice();

  return availableTips.flatMap((tip): TipOption | [] => {
    if (tip === CUSTOM) {
      const accessibilityHint = formatMessage(messages.customHint);
      return { value: 'custom', label: formatMessage(messages.custom), accessibilityHint };
    }
    if (tip === 0) {
      const accessibilityHint = formatMessage(messages.noneHint);
      return { value: '0', label: formatMessage(messages.none), amount: 0, accessibilityHint };
    }
    if (typeof tip !== 'number') return [];
    const label = `${tip}%`;
    const amount = getRoundedValueOfPercentage(tip, maxTipAmount);
    const helperText = formatPrice(amount);
    const accessibilityHint = formatMessage(messages.percentageHint, { tip: label, amount: helperText });
    return { value: String(tip), label, amount, helperText, accessibilityHint };
  });
}
