/*
 * Turns the state of an order into the words and steps that the guest reads. Plain functions
 * choose a message by rules in a fixed order, and the hooks around them fill in the times, names
 * and day through react-intl. Tables keyed by order type and then by status hold the wording, and
 * a gap in a table leads to a more general text. Title, details and steps are worked out
 * independently from the same order type and status, so a new status or type has to be considered
 * in each table and in the progression.
 */
import { useIntl } from 'react-intl';

import { ignoreTimezone } from '@/common/dates/ignoreTimezone';
import { getOrderTimeRange, getReadableTime } from '@/common/dates/orderTimes';
import { monthMessages, useDayLabel } from '@/domain/orders/dayLabels';
import { getOrderTime } from '@/order-api/order-status/orderStatus';
import type { FlattenedOrderStatuses } from '@/order-api/schemaTypes.generated';
import type { ProgressNode } from '@/plinth/headers';

import { cancellationMessages } from '../cancellation/useCancelOrderV2';

interface Message {
  id: string;
  defaultMessage: string;
}

/**
 * Partial, so a status without an entry reads as undefined and the choosers below must have
 * something to fall back on.
 */
type Texts = Partial<Record<FlattenedOrderStatuses, Message>>;

/** The facts that choose the texts about an order. */
interface OrderState {
  orderType?: string;
  orderStatus?: FlattenedOrderStatuses;
  /**
   * Outranks the status, except for a failed order, which is still reported as canceled.
   */
  isPast?: boolean;
  /**
   * Left out, it counts as false, and the order gets the general texts for its type.
   */
  isTrackable?: boolean;
  /**
   * Matters only together with the status 'failed'.
   */
  hasRefundFailed?: boolean;
}

/**
 * Shared by completed pickup orders and in-store orders, which have no table of titles.
 */
const completed = { id: 'aC7D24', defaultMessage: 'Order completed' };

/**
 * The entry `otherwise` serves a status that the type has no title for. An outpost order that is
 * 'readyForCourier' is therefore called "Outpost order".
 */
const titles: Readonly<Record<string, Texts & { otherwise: Message }>> = {
  pickup: {
    received: { id: 'vepK8P', defaultMessage: 'Order received' },
    preparing: { id: 'jrFUir', defaultMessage: 'Preparing order' },
    completed,
    otherwise: { id: 'Dl086z', defaultMessage: 'Pickup order' },
  },
  outpost: {
    received: { id: '4WHH+f', defaultMessage: 'Order received' },
    delivering: { id: '30Ep0J', defaultMessage: 'Order out for delivery' },
    completed: { id: 'SFU6oi', defaultMessage: 'Order completed' },
    otherwise: { id: 'd0Q85l', defaultMessage: 'Outpost order' },
  },
  delivery: {
    received: { id: '8G3wSl', defaultMessage: 'Order received' },
    preparing: { id: '/TC6LA', defaultMessage: 'Preparing order' },
    readyForCourier: { id: '1/PigV', defaultMessage: 'Order ready for courier' },
    delivering: { id: 'C8i9eY', defaultMessage: 'Order out for delivery' },
    completed: { id: 'INKoHn', defaultMessage: 'Order completed' },
    otherwise: { id: 'P2Dkex', defaultMessage: 'Delivery order' },
  },
};

/**
 * The message itself selects by order type, so the caller must pass `order_type` as a value. For
 * other types it comes out empty.
 */
const titleOfUntracked = {
  id: 'gnIAz5',
  defaultMessage:
    '{order_type, select, pickup {Pickup order} outpost {Outpost order} delivery {Delivery order} other {}}',
};

/** Chooses the title. The first rule that applies counts. */
function getTitle({ orderType = '', orderStatus, isPast, isTrackable }: OrderState): Message {
  // This must come before the check for failure: an in-store order reads as completed whatever its
  // status is.
  if (orderType === 'in-store') return completed;
  if (orderStatus === 'failed') return { id: 'xafJpu', defaultMessage: 'Order canceled' };
  // Past orders stop here, so an old order that still has the status 'preparing' isn't shown as
  // being in progress.
  if (isPast) return { id: '/vynfa', defaultMessage: 'Order completed' };
  if (!isTrackable) return titleOfUntracked;
  const texts = titles[orderType];
  if (!texts) return { id: '0FRpOE', defaultMessage: 'Unavailable' };
  // Without a status the left side is undefined, so `otherwise` covers both a missing status and
  // one without a title.
  return (orderStatus && texts[orderStatus]) ?? texts.otherwise;
}

/** The order's progress in two or three words. */
export function useOrderStatusTitle(order: OrderState): string {
  // Only the title of an untracked order has a placeholder. The others ignore the value.
  return useIntl().formatMessage(getTitle(order), { order_type: order.orderType });
}

/**
 * The names in braces must match the values that useOrderStatusDetails passes to formatMessage.
 */
const scheduledPickup = 'Scheduled pickup time at {name} is {day} at {time}';
const outpostWindow = 'Estimated delivery {day} between {start_time}-{end_time}';
const deliveryWindow = 'Estimated delivery is {day} {start_time}-{end_time}';
const completedAt = 'Your order was completed {day} at {time}';

/**
 * There is no `otherwise` here: gaps fall through to subtitleUnavailable, as for an outpost order
 * that is 'readyForCourier'.
 */
const subtitles: Readonly<Record<string, Texts>> = {
  pickup: {
    received: { id: 'PqztYo', defaultMessage: scheduledPickup },
    preparing: { id: 'He+GN4', defaultMessage: scheduledPickup },
    completed: { id: 'RYV+1U', defaultMessage: completedAt },
  },
  outpost: {
    received: { id: 'D94GcF', defaultMessage: outpostWindow },
    delivering: { id: 'OGuD7U', defaultMessage: outpostWindow },
    completed: { id: 'd0MljU', defaultMessage: completedAt },
  },
  delivery: {
    received: { id: 'w83vQY', defaultMessage: 'Scheduled delivery is {day} {start_time}-{end_time}' },
    preparing: { id: '/MyzxC', defaultMessage: deliveryWindow },
    readyForCourier: { id: 'PsB3Is', defaultMessage: deliveryWindow },
    delivering: { id: 'oVx4Ix', defaultMessage: deliveryWindow },
    completed: { id: '8yTpFF', defaultMessage: completedAt },
  },
};

const subtitleUnavailable = {
  id: '4oSLtC',
  defaultMessage: `{order_type, select,
    pickup {Your pickup order is awaiting preparation.}
    outpost {Your outpost order is awaiting delivery.}
    delivery {Your delivery order is being prepared.}
    other {}}`,
};

/** Chooses the subtitle. The first rule that applies counts. */
function getSubtitle({
  orderType = '',
  orderStatus = 'received',
  isPast,
  isTrackable,
  hasRefundFailed,
}: OrderState): Message {
  // This id also belongs to the completed pickup order above. Translations are found by id, so
  // both places must keep the same wording, which the shared constant ensures.
  if (orderType === 'in-store') return { id: 'RYV+1U', defaultMessage: completedAt };
  if (orderStatus === 'failed') {
    // A failed refund has to be checked first, since the text below promises that the money is on
    // its way.
    if (hasRefundFailed) return cancellationMessages.refundFailed;
    return {
      id: 'j1fP9k',
      defaultMessage:
        "We're so sorry we had to cancel your order, there was a snag with it. We are processing a full refund, which will post in your account within 3-5 business days.",
    };
  }
  // A past order may be from any day, so this text adds the date, as in "5/6, May 6 at 12:35pm".
  if (isPast) return { id: 'DZpOAH', defaultMessage: 'Your order was completed {day}, {date} at {time}' };
  // A missing status has become 'received' by now. A trackable pickup order without a status thus
  // reads "Scheduled pickup time at…" while its title stays "Pickup order".
  return (isTrackable && subtitles[orderType]?.[orderStatus]) || subtitleUnavailable;
}

interface ScheduledOrder extends OrderState {
  wantedTime?: string;
  estimatedDeliveryTime?: string;
  /** The restaurant's hours from UTC. */
  utcOffset?: number;
  locationName?: string;
  locationAddress?: string;
}

/** The order's time and place, or how it has ended. */
export function useOrderStatusDetails({
  wantedTime,
  estimatedDeliveryTime,
  utcOffset,
  locationName,
  locationAddress,
  ...order
}: ScheduledOrder): string {
  const { formatMessage } = useIntl();
  const time = getOrderTime({ wantedTime, deliveryOrderDetail: { estimatedDeliveryTime } });
  // The getters for month, date and year below read local time. The estimate must therefore carry
  // the restaurant's wall clock as if it were local: "18:42:00 -0400" stays 18:42 on any device.
  const estimate = time ? ignoreTimezone(time) : undefined;
  const { startTime, endTime } = getOrderTimeRange(estimate);
  // The values cover the placeholders of whichever subtitle was chosen, and a message ignores
  // those that it doesn't name. Without an estimate the date, time and year are empty. The day
  // label comes from a hook, so it is asked for even then, to keep the order of hooks the same.
  return formatMessage(getSubtitle(order), {
    day: useDayLabel(estimate, utcOffset),
    date: estimate ? `${formatMessage(monthMessages, { month: estimate.getMonth() })} ${estimate.getDate()}` : '',
    time: estimate ? getReadableTime(estimate) : '',
    start_time: startTime,
    end_time: endTime,
    year: estimate ? String(estimate.getFullYear()) : '',
    name: locationName,
    address: locationAddress,
    order_type: order.orderType,
  });
}

type Step = [id: FlattenedOrderStatuses, label: Message];

/**
 * The order here is the order on the page. Each id must also occur in the progression below: a
 * missing one would have index -1 there and count as completed from the start. Delivery has no
 * step for 'completed', so that status completes its four steps.
 */
const steps: Readonly<Record<string, readonly Step[]>> = {
  pickup: [
    ['received', { id: 'Nx0In5', defaultMessage: 'Received' }],
    ['preparing', { id: '7YZOZO', defaultMessage: 'Preparing' }],
    ['completed', { id: 'Vm8LgN', defaultMessage: 'Complete' }],
  ],
  outpost: [
    ['received', { id: 'MiXwrk', defaultMessage: 'Received' }],
    ['delivering', { id: 'pOWkyC', defaultMessage: 'Delivering' }],
    ['completed', { id: 'r08rQo', defaultMessage: 'Complete' }],
  ],
  delivery: [
    ['received', { id: 'yGPsXp', defaultMessage: 'Received' }],
    ['preparing', { id: '35lydO', defaultMessage: 'Preparing' }],
    ['readyForCourier', { id: 'ieWaCV', defaultMessage: 'Ready for courier' }],
    ['delivering', { id: 'vmqM7Q', defaultMessage: 'Delivering' }],
  ],
};

/** A status without a step of its own keeps the steps before it completed, so that no step is lost again. */
const progression: readonly FlattenedOrderStatuses[] = [
  'received',
  'preparing',
  'readyForCourier',
  'delivering',
  'completed',
];

/** The steps of an order, with those that it has reached. */
export function useProgressNodes(orderType = '', orderStatus?: FlattenedOrderStatuses): ProgressNode[] {
  const { formatMessage } = useIntl();
  // Without a status, or with one outside the progression such as 'failed', this is -1 and no step
  // is completed. For an outpost order that is 'readyForCourier' it is 2, which completes
  // 'received' (0) but not 'delivering' (3).
  const reached = orderStatus ? progression.indexOf(orderStatus) : -1;
  return (steps[orderType] ?? []).map(([id, label]) => ({
    id,
    label: formatMessage(label),
    completed: progression.indexOf(id) <= reached,
  }));
}
