import type { MenuProduct, Modification } from '../kitchen/menuTypes.ts';
import type { Address, Customer, PaymentCard } from '../people/customer.ts';
import type { Restaurant } from '../restaurants/restaurant.ts';
import type { Reward } from '../rewards/rewards.ts';

/** How a dish differs from its recipe; one entry a portion. */
export interface Changes {
  additions: readonly { added: Modification; cost: number }[];
  removals: readonly Modification[];
  substitutions: readonly { added: Modification; removed: Modification }[];
}

export interface MixedDressing {
  ingredientId: string;
  weight: 'LIGHT' | 'MEDIUM' | 'HEAVY';
}

/** Somebody who puts dishes into a group order. */
export interface Participant {
  id: string;
  name: string;
  customer: Customer;
}

/** What makes a cart a group order. */
export interface Party {
  name: string;
  joinCode: string;
  /** The host comes first, who alone can place the order. */
  participants: [Participant, ...Participant[]];
}

export interface LineItem {
  id: string;
  /** Names the dish in the links that customers share. */
  slug: string;
  product: MenuProduct;
  quantity: number;
  customName: string | null;
  changes: Changes;
  /** Dressings that are tossed into the dish; the others stand beside it. */
  mixedDressings: readonly MixedDressing[];
  /** Whose it is in a group order. */
  participant?: Participant;
}

export interface Delivery {
  address: Address;
  vendor: string;
  vendorRestaurantId: string;
}

export interface LedgerItem {
  id: string;
  name: string;
  description?: string;
  /** Cents, positive. */
  amount: number;
}

/** How a placed order ended before its time. */
export interface Ending {
  at: Date;
  by: 'customer' | 'kitchen';
  isPaidBack: boolean;
}

export interface Placement {
  customer: Customer;
  placedAt: Date;
  /** When the kitchen has it ready. */
  readyAt: Date;
  /** When the courier is at the door; null without one. */
  deliveredAt: Date | null;
  tip: number;
  credit: number;
  card: PaymentCard | null;
  dropOffLocation: string | null;
  /** A till has no dealings with the app: its orders are known to the loyalty programme alone. */
  source: 'NATIVE' | 'KIOSK' | 'TILL';
  isOutpost: boolean;
  /** How far the kitchen is behind what it has promised. */
  minutesBehind: number;
  ending: Ending | null;
  /** When a customer hears that the kitchen was quicker than their cancellation. */
  refusedCancellationAt: Date | null;
  isRated: boolean;
  /** When its points were asked for afterwards, with the till's receipt. */
  claimedAt?: Date;
}

/** A cart until it has been placed; it keeps its id. */
export interface Order {
  id: string;
  restaurant: Restaurant;
  delivery: Delivery | null;
  lineItems: LineItem[];
  reward: Reward | null;
  placement: Placement | null;
  party?: Party;
}

export interface PlacedOrder extends Order {
  placement: Placement;
}
