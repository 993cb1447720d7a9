import type { Customer } from '../people/customer.ts';
import type { Session } from '../people/session.ts';
import type { LineItem, Order, Participant } from './order.ts';
import { refuseIf } from './refused.ts';

export function participantOf({ party }: Order, { customer }: Pick<Session, 'customer'>): Participant | undefined {
  return party?.participants.find((participant) => participant.customer === customer);
}

/** Whether the customer has joined another customer's order. */
export function isGuestAt({ party }: Order, customer: Customer | null): boolean {
  return party !== undefined && party.participants[0].customer !== customer;
}

/** Guests may change only their own dishes; the host may change all. The app shows the text of a validation error. */
export function checkOwner({ participant }: LineItem, cart: Order, { customer }: Session): void {
  refuseIf(
    isGuestAt(cart, customer) && participant?.customer !== customer,
    'ValidationError',
    `Only ${participant?.name} can change this dish.`,
    'lineItemId',
  );
}
