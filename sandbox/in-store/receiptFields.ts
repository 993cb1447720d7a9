/*
 * Lets customers read a receipt by its id and claim the points of a visit by typing its facts.
 * Both resolvers look receipts up in world.receipts and answer expected failures with a typed
 * refusal. Only the claim changes anything: it makes the customer the receipt's owner, which later
 * reads and claims then see.
 */
import { refusal } from '../order-api/refusal.ts';
import type { RootFields } from '../order-api/types.ts';
import { ledgerOf, totalOf } from '../orders/ledgerOf.ts';
import { zonedTime } from '../orders/localTimes.ts';
import { orderView } from '../orders/orderView.ts';
import { signedInCustomer } from '../people/signedInCustomer.ts';
import type { Receipt } from './receipts.ts';

interface Facts {
  orderId: string;
  restaurantZip: string;
  date: string;
  /** In cents; 0 when the app doesn't know the total. */
  total: number;
}

/** Whether the typed facts describe this receipt. Of the date, only the day on the restaurant's calendar counts. */
function isAbout({ order }: Receipt, { orderId, restaurantZip, date, total }: Facts): boolean {
  // A receipt for 1999 cents matches a total of 1999 or 0, but not 1998. Its time
  // 2026-03-03T12:40:00-06:00 matches any typed date that begins with 2026-03-03, whatever the
  // offset.
  const { id, restaurant, placement } = order;
  return (
    id === orderId.trim() &&
    restaurant.zipCode === restaurantZip.trim() &&
    zonedTime(restaurant, placement.readyAt).slice(0, 10) === date.slice(0, 10) &&
    [0, totalOf(ledgerOf(order))].includes(total)
  );
}

export const receiptFields: RootFields = {
  receipt({ id }, context) {
    const { session, world } = context;
    const receipt = world.receipts.find(id);
    if (!receipt) return refusal('ReceiptNotFound', 'There is no such receipt.');
    if (world.receipts.isExpired(receipt)) return refusal('ExpiredReceipt', 'This receipt is older than 30 days.');
    // Without the null check, an unclaimed receipt would count as claimed for a session whose
    // customer is null.
    const isClaimed = receipt.owner !== null && receipt.owner === session.customer;
    if (receipt.owner && !isClaimed) return refusal('ReceiptAlreadyClaimed', 'Somebody has the points for this.');
    // The order API rates a visit to a restaurant as an `InStoreOrder`.
    const order = { ...orderView(receipt.order, context), isPendingFeedback: false };
    return { __typename: 'Receipt', id, isClaimed, order };
  },

  identifyAndClaimInStoreOrder({ input }, context) {
    const customer = signedInCustomer(context);
    const { receipts } = context.world;
    // Claimed receipts still match here, so that they get their own refusal below.
    const receipt = receipts.all.find((one) => isAbout(one, input) && !receipts.isExpired(one));
    if (!receipt) return refusal('TransactionNotFoundError', 'No visit of the last 30 days looks like this.');
    if (receipt.owner) return refusal('ReceiptAlreadyClaimedError', 'Somebody has the points for this visit.');
    // Comes after the owner check, so claiming the same receipt twice reports the receipt, not the
    // time limit. Only claim() sets the time that counts here; a code shown at the till doesn't
    // use up the day.
    if (receipts.hasClaimedToday(customer)) {
      return refusal('TimeRestrictionError', 'You have claimed points for a visit within the last day.');
    }
    receipts.claim(receipt, customer);
    return { __typename: 'IdentifyAndClaimInStoreOrderSuccess', success: true };
  },
};
