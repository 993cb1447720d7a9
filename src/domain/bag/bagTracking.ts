import { useLocalSearchParams } from 'expo-router';
import type { Client } from 'urql';

import { convertPriceToFloat } from '@/common/money/convertPriceToFloat';
import { getCartLineItemsCount } from '@/domain/cart/cartRules';
import { useTelemetry } from '@/domain/telemetry/telemetry';
import { telemetryProductFromInput } from '@/domain/telemetry/telemetryFromInput';

import { askApiToShow } from './askApi';
import { BagTelemetryDocument, type BagTelemetryQuery } from './BagCustomer.generated';
import { sumLedgerTotal } from './ledger';
import type { OrderingMachineContext, SideData } from './ordering/OrderingMachineContext';

/** The events that carry no data, by the function that reports each. */
const plainEvents = {
  trackLocationNamePressed: 'bag.location-name.pressed',
  trackWantedTimePressed: 'bag.wanted-time.pressed',
  trackWantedTimeChanged: 'bag.wanted-time.changed',
  trackDeliveryPreferencesPressed: 'bag.delivery-preferences.pressed',
  trackDropoffLocationChanged: 'bag.dropoff-location.changed',
  trackViewMenuPressed: 'bag.view-menu.pressed',
  trackLineItemPressed: 'bag.line-item.pressed',
  trackLineItemRemoved: 'bag.line-item.removed',
  trackLineItemQuantityChanged: 'bag.line-item.quantity.changed',
  trackLoyaltyInfoPressed: 'bag.reward-info.pressed',
  trackLoyaltyTermsPressed: 'bag.reward-terms.pressed',
  trackLoyaltySignedOutPressed: 'bag.loyalty-signed-out.pressed',
  trackApplyRewardPressed: 'bag.apply-reward.pressed',
  trackRemoveRewardPressed: 'bag.remove-reward.pressed',
  trackPromoCodeAddPressed: 'bag.promo-code.add.pressed',
  trackUtensilsUsagePressed: 'bag.utensils-usage.pressed',
  trackContinuePressed: 'bag.continue.pressed',
  trackChangePaymentMethodPressed: 'bag.change-payment-method.pressed',
  trackCreditPressed: 'bag.credit.pressed',
  trackRedeemGiftCardPressed: 'bag.redeem-gift-card.pressed',
  trackUpsellModalContinuePressed: 'bag_upsell.modal.continue.pressed',
  trackUpsellModalClosePressed: 'bag_upsell.modal.close.pressed',
} as const;

type PlainTrackers = { readonly [Name in keyof typeof plainEvents]: () => void };

export type BagTracking = PlainTrackers & ReturnType<typeof makeOtherTrackers>;

type Track = ReturnType<typeof useTelemetry>['track'];

function makeOtherTrackers(track: Track, referrer?: string) {
  return {
    trackBagView: () => track('bag.view', { entryPoint: referrer }),
    trackContinueDeliveryMinimumBlocked: (minimum: string, amountNeeded: string) =>
      track('bag.continue.delivery-minimum-blocked', { minimum, amountNeeded }),
    trackRedeemGiftCardSubmitted: () => track('gift-card.redemption.submit', { source: 'bag' }),
    trackUpsellExperimentStarted: (variant: string) =>
      track('$experiment_started', { 'Experiment name': 'upsell_placement', 'Variant name': variant }),
  };
}

export function useBagTracking(): BagTracking {
  const { track } = useTelemetry();
  const { referrer } = useLocalSearchParams<{ referrer?: string }>();
  const plainTrackers = Object.fromEntries(
    Object.entries(plainEvents).map(([name, event]) => [name, () => track(event)]),
  ) as PlainTrackers;
  return { ...plainTrackers, ...makeOtherTrackers(track, referrer) };
}

type TrackedOrder = Pick<
  OrderingMachineContext,
  'cart' | 'selectedTip' | 'availableCredit' | 'shouldUseCredit' | 'customer'
>;

/** The total that the guest has to pay, in dollars. */
export function getOrderValue({ cart, selectedTip, availableCredit, shouldUseCredit }: TrackedOrder): number {
  return convertPriceToFloat(sumLedgerTotal(cart.ledger, selectedTip, availableCredit, shouldUseCredit).total);
}

/** Describes the customer who pays and, for a delivery, the address. */
export function describeBuyer({ cart, customer }: Pick<TrackedOrder, 'cart' | 'customer'>) {
  const address = cart.deliveryOrderDetail?.address;
  const { firstName, lastName, email, phoneNumber } = customer;
  return {
    street: address?.street,
    city: address?.city,
    state: address?.state,
    zipCode: address?.zipCode,
    country: address?.country,
    customer: { firstName, lastName, email, phoneNumber },
  };
}

/** Describes the bag at the moment when the guest places the order. */
export function getCheckoutTelemetryData(orderState: TrackedOrder, selectedPaymentMethodType?: string) {
  const { cart, customer } = orderState;
  return {
    selectedPaymentMethodType,
    orderId: cart.orderId,
    restaurantId: cart.restaurantId,
    restaurantName: cart.locationName,
    orderType: cart.orderChannel,
    products: cart.lineItems.map(({ product, customName, cost, quantity }) =>
      telemetryProductFromInput({
        ...product,
        restaurantId: cart.restaurantId,
        location: cart.locationName,
        name: customName || product.name,
        cost,
        quantity,
      }),
    ),
    bagCount: getCartLineItemsCount(cart.lineItems),
    orderValue: getOrderValue(orderState),
    isNewCustomer: customer.isNewCustomer,
    ...describeBuyer(orderState),
  };
}

/** Reads the customer's details for telemetry, and whether they are new. What can't be read is left out. */
export async function fetchTelemetryData(client: Client): Promise<SideData> {
  const answer = await askApiToShow<BagTelemetryQuery>(client, BagTelemetryDocument).catch(() => undefined);
  if (!answer) return { customer: { areOrdersAwaited: false } };
  const { currentCustomer, orders: page } = answer;
  return {
    customer: {
      areOrdersAwaited: false,
      ...(page?.__typename === 'OrdersResponseSuccess' && { isNewCustomer: page.orders.length === 0 }),
      customerId: currentCustomer?.id ?? '',
      firstName: currentCustomer?.firstName ?? '',
      lastName: currentCustomer?.lastName ?? '',
      email: currentCustomer?.email ?? '',
      phoneNumber: currentCustomer?.phoneNumber ?? '',
    },
  };
}
