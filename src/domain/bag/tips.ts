import { useIntl } from 'react-intl';

import { useFormatPrice } from '@/common/money/useFormatPrice';
import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import type { CartLedgerFragment } from '@/order-api/documents/Cart.generated';

type Amounts = Pick<CartLedgerFragment, 'subtotal' | 'discountsTotal'>;

/** The largest tip that the order API accepts for an order, in cents. */
export function getMaxTipAmount(ledger?: Partial<Amounts> | null): number {
  return Math.max(0, Math.floor((ledger?.subtotal ?? 0) - (ledger?.discountsTotal ?? 0)));
}

/** Rounds to whole cents. All code that offers or recalculates a tip uses this, so that the amounts agree. */
export function getRoundedValueOfPercentage(percentage: number, total: number): number {
  return Math.round((total * percentage) / 100) || 0;
}

/** A tip that the feature flag offers: a percentage, 0 for no tip, or `CUSTOM`. */
export type TipValue = number | string;

const CUSTOM = 'CUSTOM';

interface TippedOrder {
  restaurantId: string;
  orderChannel: string;
  maxTipAmount: number;
}

interface TippingRules {
  /** The tips on offer, by order channel. */
  dynamicTips: Readonly<Record<string, unknown>>;
  /** The restaurants where a guest can tip for a pickup. When the first entry is "all", that is every restaurant. */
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

/** Gives the tips on offer, and the preselected one. An order that can't be tipped has neither. */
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
 * Gives the tip after the bag has changed. A tip from the list keeps its percentage. Any other keeps its amount, as
 * long as the order accepts it.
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

/** Turns the dollars that a guest types into whole cents. Anything but an amount above 0 counts as no tip. */
export function parseTipInDollars(text: string): number {
  const cents = Math.round(Number(text) * 100);
  return Number.isFinite(cents) && cents > 0 ? cents : 0;
}

/** Whether the guest can tip for this order. */
export function useTippingEnabled(order: TippedOrder & { availableTips: readonly TipValue[] }): boolean {
  const tippedRestaurants = useFeatureFlag('DEZO-1149-short-target-tipping-by-location-enabled');
  return checkIfTippingIsOffered({ ...order, tippedRestaurants });
}

export interface TipOption {
  value: string;
  label: string;
  /** The amount in cents; undefined for "custom" until the guest has typed it. */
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

/** Gives the tips to choose from, each with its amount. */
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
