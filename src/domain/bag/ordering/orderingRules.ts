import { readHandover } from '../handover';
import { sumLedgerTotal } from '../ledger';
import type { PreparedCart } from '../preparedCart';
import { getNewTip } from '../tips';
import { checkIfSameWantedTime, getNextWantedTime, isWantedTimeToday, type WantedTime } from '../wantedTimes';
import type { InitialBagData, OrderingMachineContext, PaymentData, SideData } from './OrderingMachineContext';

type Change = Partial<OrderingMachineContext>;

const checkIfFirst = ({ wantedTimes }: PreparedCart, wantedTime?: WantedTime) =>
  checkIfSameWantedTime(wantedTimes[0], wantedTime);

/**
 * Takes the loaded data. The guest's choices stay as far as they are still on offer; the tip is set again. Without new
 * payment data, the checkout asks for it, as the credit may have changed.
 */
export function takeInitialData(context: OrderingMachineContext, { payment, ...data }: InitialBagData): Change {
  const { cart } = data;
  const kept = { ...context, ...readHandover(cart.orderId) };
  const isDropoffOffered = cart.dropoffLocations.some(({ value }) => value === kept.dropoffLocation);
  return {
    ...data,
    ...(payment ? takePaymentData(payment) : { isReadyToPay: false }),
    orderId: cart.orderId,
    appliedRewardId: cart.appliedRewardId,
    wantedTime: cart.wantedTimes[0],
    isWantedTimeAsap: true,
    dropoffLocation: isDropoffOffered ? kept.dropoffLocation : cart.dropoffLocations[0]?.value,
    shouldIncludeUtensils: kept.shouldIncludeUtensils,
    // Extras that still wait are from the old restaurant's menu. They would empty the new cart.
    ...(checkIfOtherCart(context, cart) && { upsellRequests: [], lineItemIdsBeingUpdated: [] }),
  };
}

export const takePaymentData = (data: PaymentData): Change => ({ ...data, isReadyToPay: true });

/** Takes the credit after a gift card or a code may have been redeemed. If it isn't known, the checkout asks for it. */
export const takeNewCredit = (availableCredit?: number): Change =>
  availableCredit === undefined ? { isReadyToPay: false } : { availableCredit };

export function takeSideData(context: OrderingMachineContext, { customer, ...data }: SideData): Change {
  return { ...data, customer: { ...context.customer, ...customer } };
}

/** Takes a cart whose dishes or discounts have changed, and adapts the tip. */
export function takeChangedCart(context: OrderingMachineContext, cart: PreparedCart): Change {
  const { selectedTip, availableTips } = context;
  return {
    cart,
    orderId: cart.orderId,
    appliedRewardId: cart.appliedRewardId,
    selectedTip: getNewTip(selectedTip, context.cart.maxTipAmount, availableTips, cart.ledger),
  };
}

/** Takes a polled cart. It has no times on offer: they are polled separately. */
export function takePolledCart(context: OrderingMachineContext, polledCart: PreparedCart): Change {
  const { cart, selectedTip, availableTips } = context;
  // When the limit is the same, the tip stays, as the guest may be typing it.
  const hasOtherTips = polledCart.maxTipAmount !== cart.maxTipAmount;
  return {
    cart: { ...polledCart, wantedTimes: cart.wantedTimes },
    selectedTip: hasOtherTips
      ? getNewTip(selectedTip, cart.maxTipAmount, availableTips, polledCart.ledger)
      : selectedTip,
  };
}

const placeFields = ['orderId', 'orderChannel', 'restaurantId', 'addressId'] as const;

/** Whether the cart is a different order by now, or has another destination, and so other times and tips. */
export function checkIfOtherCart({ cart }: Pick<OrderingMachineContext, 'cart'>, newCart?: PreparedCart): boolean {
  if (!newCart) return false;
  const isFilledAnew = cart.lineItems.length === 0 && newCart.lineItems.length > 0;
  return isFilledAnew || placeFields.some((field) => newCart[field] !== cart[field]);
}

/** Tells what the kitchen will make. The lines, their ids and their order can differ for the same dishes. */
function describeDishes({ lineItems }: PreparedCart): string {
  const quantities = new Map<string, number>();
  for (const { product, quantity, ...lineItem } of lineItems) {
    const { addedIngredients, removedIngredients, mixedDressingDetails } = lineItem;
    const dish = JSON.stringify([
      product.id,
      addedIngredients?.map(({ name }) => name).sort() ?? [],
      removedIngredients?.map(({ name }) => name).sort() ?? [],
      mixedDressingDetails?.map(({ ingredientId, weight }) => `${ingredientId} ${weight}`).sort() ?? [],
    ]);
    quantities.set(dish, (quantities.get(dish) ?? 0) + quantity);
  }
  return JSON.stringify([...quantities].sort());
}

/** Whether two carts have the same dishes for the same place. Removals cost nothing, so the price can't tell. */
export function checkIfSameOrder(agreed: PreparedCart, now: PreparedCart): boolean {
  return describeDishes(agreed) === describeDishes(now) && !checkIfOtherCart({ cart: agreed }, now);
}

/** Whether another window has changed the dishes or their price. False while the guest changes a quantity here. */
export function checkIfChangedElsewhere(context: OrderingMachineContext, newCart?: PreparedCart): boolean {
  if (!newCart || context.lineItemIdsBeingUpdated.length > 0) return false;
  const describe = ({ lineItems, ledger }: PreparedCart) => JSON.stringify([lineItems, ledger]);
  return describe(newCart) !== describe(context.cart) || checkIfOtherCart(context, newCart);
}

/** Takes the same order as another window has changed it. The guest's choices in this window stay. */
export function takeCartOfElsewhere(context: OrderingMachineContext, newCart: PreparedCart): Change {
  const { wantedTimes, deliveryPreferences } = context.cart;
  return takeChangedCart(context, { ...newCart, wantedTimes, deliveryPreferences });
}

export function chooseWantedTime({ cart }: OrderingMachineContext, wantedTime?: WantedTime): Change {
  return { wantedTime, isWantedTimeAsap: checkIfFirst(cart, wantedTime) };
}

/**
 * Takes the new times. "As soon as possible" follows the first one within the day. A picked time stays, also when it has
 * just passed: the guest learns at the order what replaces it.
 */
export function takeWantedTimes(context: OrderingMachineContext, wantedTimes: readonly WantedTime[]): Change {
  const { cart, wantedTime } = context;
  const [first] = wantedTimes;
  const isMoving =
    context.isWantedTimeAsap &&
    isWantedTimeToday(first, cart.utcOffset) &&
    isWantedTimeToday(wantedTime ?? first, cart.utcOffset);
  return { cart: { ...cart, wantedTimes }, wantedTime: isMoving ? first : wantedTime };
}

/** Whether an order whose time was refused can only be had on another day. */
export function checkIfWillBeFutureOrder({ cart, wantedTime }: OrderingMachineContext): boolean {
  return !getNextWantedTime(cart.wantedTimes, wantedTime, cart.utcOffset);
}

/** Removes the refused time. The order moves to another time of its day; for another day, the guest must agree. */
export function moveOffRefusedTime(context: OrderingMachineContext): Change {
  const refused = context.wantedTime;
  const next = getNextWantedTime(context.cart.wantedTimes, refused, context.cart.utcOffset);
  const wantedTimes = context.cart.wantedTimes.filter((one) => !checkIfSameWantedTime(one, refused));
  const cart = { ...context.cart, wantedTimes };
  const wantedTime = next ?? refused;
  return { cart, previousWantedTime: refused, wantedTime, isWantedTimeAsap: checkIfFirst(cart, wantedTime) };
}

/**
 * Takes the placed order with the tip and the credit that were charged. The bag's own may have begun anew since, as the
 * app restarts after a payment on a page outside it.
 */
export function takePlacedOrder(cart: PreparedCart): Change {
  const { tip = 0, creditsTotal = 0 } = cart.ledger ?? {};
  return { cart, selectedTip: tip, availableCredit: creditsTotal, shouldUseCredit: true };
}

/** Takes the new list of rewards. An applied reward that is no longer in it is dropped. */
export function takeRewards(
  { appliedRewardId }: OrderingMachineContext,
  rewards: OrderingMachineContext['rewards'],
): Change {
  const isStillThere = rewards.some(({ id }) => id === appliedRewardId);
  return { rewards, areRewardsKnown: true, appliedRewardId: isStillThere ? appliedRewardId : undefined };
}

/** Whether the total that the guest agreed to includes a deduction of credit. */
export function checkIfCreditShows(context: OrderingMachineContext): boolean {
  const { cart, selectedTip, availableCredit, shouldUseCredit } = context;
  return sumLedgerTotal(cart.ledger, selectedTip, availableCredit, shouldUseCredit).credit > 0;
}
