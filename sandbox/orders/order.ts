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

/** A guest or host who adds dishes to a group order. */
export interface Participant {
  id: string;
  name: string;
  customer: Customer;
}

/** What a group order has beyond a usual cart. */
export interface Party {
  name: string;
  joinCode: string;
  /** The first is the host, who alone can place the order. */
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
  /** Dressings that the kitchen tosses into the dish. It serves the others beside it. */
  mixedDressings: readonly MixedDressing[];
  /** In a group order, the person who added the dish. */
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
  /** In cents, always positive. */
  amount: number;
}

/** How and when a placed order was cancelled. */
export interface Ending {
  at: Date;
  by: 'customer' | 'kitchen';
  isPaidBack: boolean;
}

export interface Placement {
  customer: Customer;
  placedAt: Date;
  /** The time at which the kitchen promises to finish the order. */
  readyAt: Date;
  /** The time at which the courier arrives; null for an order without a courier. */
  deliveredAt: Date | null;
  tip: number;
  credit: number;
  card: PaymentCard | null;
  dropOffLocation: string | null;
  /** An order at a till is made without the app: only the loyalty programme knows of it. */
  source: 'NATIVE' | 'KIOSK' | 'TILL';
  isOutpost: boolean;
  /** How many minutes the kitchen is late. */
  minutesBehind: number;
  ending: Ending | null;
  /** When the customer learns that the kitchen had already begun, and the order can't be cancelled. */
  refusedCancellationAt: Date | null;
  isRated: boolean;
  /** When the customer claimed the points later, with the till's receipt. */
  claimedAt?: Date;
}

/** An order is a cart until the guest places it. It keeps its id. */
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
