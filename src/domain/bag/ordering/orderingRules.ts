import { readHandover } from '../handover';
import { sumLedgerTotal } from '../ledger';
import type { PreparedCart } from '../preparedCart';
import { getNewTip } from '../tips';
import { checkIfSameWantedTime, getNextWantedTime, isWantedTimeToday, type WantedTime } from '../wantedTimes';
import type { InitialBagData, OrderingMachineContext, PaymentData, SideData } from './OrderingMachineContext';

type Change = Partial<OrderingMachineContext>;

const checkIfFirst = ({ wantedTimes }: PreparedCart, wantedTime?: WantedTime) =>
  checkIfSameWantedTime(wantedTimes[0], wantedTime);

/** The bag as it was read. What the guest has chosen stays, as far as it is still on offer; the tip begins anew. */
export function takeInitialData(context: OrderingMachineContext, { payment, ...data }: InitialBagData): Change {
  const { cart } = data;
  const kept = { ...context, ...readHandover(cart.orderId) };
  const isDropoffOffered = cart.dropoffLocations.some(({ value }) => value === kept.dropoffLocation);
  return {
    ...data,
    ...(payment && takePaymentData(context, payment)),
    orderId: cart.orderId,
    appliedRewardId: cart.appliedRewardId,
    wantedTime: cart.wantedTimes[0],
    isWantedTimeAsap: true,
    dropoffLocation: isDropoffOffered ? kept.dropoffLocation : cart.dropoffLocations[0]?.value,
    shouldIncludeUtensils: kept.shouldIncludeUtensils,
  };
}

export function takePaymentData(context: OrderingMachineContext, data: PaymentData): Change {
  return { ...data, availableCredit: data.availableCredit ?? context.availableCredit, isReadyToPay: true };
}

export function takeSideData(context: OrderingMachineContext, { customer, ...data }: SideData): Change {
  return { ...data, customer: { ...context.customer, ...customer } };
}

/** A cart with other dishes or discounts: the tip follows it. */
export function takeChangedCart(context: OrderingMachineContext, cart: PreparedCart): Change {
  const { selectedTip, availableTips } = context;
  return {
    cart,
    orderId: cart.orderId,
    appliedRewardId: cart.appliedRewardId,
    selectedTip: getNewTip(selectedTip, context.cart.maxTipAmount, availableTips, cart.ledger),
  };
}

/** A cart that was read in passing. Its times are none: they are asked for apart. */
export function takePolledCart(context: OrderingMachineContext, polledCart: PreparedCart): Change {
  const { cart, selectedTip, availableTips } = context;
  // Otherwise a tip that is being typed stays as it is, also while it is too high.
  const hasOtherTips = polledCart.maxTipAmount !== cart.maxTipAmount;
  return {
    cart: { ...polledCart, wantedTimes: cart.wantedTimes },
    selectedTip: hasOtherTips
      ? getNewTip(selectedTip, cart.maxTipAmount, availableTips, polledCart.ledger)
      : selectedTip,
  };
}

const placeFields = ['orderId', 'orderChannel', 'restaurantId', 'addressId'] as const;

/** Whether it is another order by now, or goes elsewhere: then its times, its tips and more are others, too. */
export function checkIfOtherBag({ cart }: OrderingMachineContext, newCart?: PreparedCart): boolean {
  if (!newCart) return false;
  const isFilledAnew = cart.lineItems.length === 0 && newCart.lineItems.length > 0;
  return isFilledAnew || placeFields.some((field) => newCart[field] !== cart[field]);
}

/** Whether another window has changed the dishes or what they cost. A quantity that is being chosen here goes first. */
export function checkIfChangedElsewhere(context: OrderingMachineContext, newCart?: PreparedCart): boolean {
  if (!newCart || context.lineItemIdsBeingUpdated.length > 0) return false;
  const describe = ({ lineItems, ledger }: PreparedCart) => JSON.stringify([lineItems, ledger]);
  return describe(newCart) !== describe(context.cart) || checkIfOtherBag(context, newCart);
}

/** The same order as another window has left it. What the guest has chosen here stays. */
export function takeCartOfElsewhere(context: OrderingMachineContext, newCart: PreparedCart): Change {
  const { wantedTimes, deliveryPreferences } = context.cart;
  return takeChangedCart(context, { ...newCart, wantedTimes, deliveryPreferences });
}

export function chooseWantedTime({ cart }: OrderingMachineContext, wantedTime?: WantedTime): Change {
  return { wantedTime, isWantedTimeAsap: checkIfFirst(cart, wantedTime) };
}

/** "As soon as possible" moves along with the times on offer, within the day; a time that was picked stays. */
export function takeWantedTimes(context: OrderingMachineContext, wantedTimes: readonly WantedTime[]): Change {
  const [first] = wantedTimes;
  const isMoving = context.isWantedTimeAsap && isWantedTimeToday(first);
  return { cart: { ...context.cart, wantedTimes }, wantedTime: isMoving ? first : context.wantedTime };
}

/** Whether no other time is left today for an order whose time was refused. */
export function checkIfWillBeFutureOrder({ cart, wantedTime }: OrderingMachineContext): boolean {
  return !isWantedTimeToday(getNextWantedTime(cart.wantedTimes, wantedTime));
}

/** Takes the refused time off the list. The order moves on to the next one today; for another day the guest decides. */
export function moveOffRefusedTime(context: OrderingMachineContext): Change {
  const refused = context.wantedTime;
  const next = getNextWantedTime(context.cart.wantedTimes, refused);
  const wantedTimes = context.cart.wantedTimes.filter((one) => !checkIfSameWantedTime(one, refused));
  const cart = { ...context.cart, wantedTimes };
  const wantedTime = isWantedTimeToday(next) ? next : refused;
  return { cart, previousWantedTime: refused, wantedTime, isWantedTimeAsap: checkIfFirst(cart, wantedTime) };
}

/** A reward that is no longer among them is not applied either. */
export function takeRewards(
  { appliedRewardId }: OrderingMachineContext,
  rewards: OrderingMachineContext['rewards'],
): Change {
  const isStillThere = rewards.some(({ id }) => id === appliedRewardId);
  return { rewards, appliedRewardId: isStillThere ? appliedRewardId : undefined };
}

/** Whether the total that the guest agreed to has credit taken off. */
export function checkIfCreditShows(context: OrderingMachineContext): boolean {
  const { cart, selectedTip, availableCredit, shouldUseCredit } = context;
  return sumLedgerTotal(cart.ledger, selectedTip, availableCredit, shouldUseCredit).credit > 0;
}
