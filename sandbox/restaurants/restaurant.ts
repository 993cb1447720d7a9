import type { MenuProduct } from '../kitchen/menuTypes.ts';

export interface OpeningPeriod {
  day: 'Mon' | 'Tue' | 'Wed' | 'Thu' | 'Fri' | 'Sat' | 'Sun';
  /** "10:30", 24-hour clock of the restaurant. */
  start: string;
  end: string;
}

export interface MenuCategory {
  id: string;
  name: string;
  description: string;
  isCustom: boolean;
  products: readonly MenuProduct[];
}

export interface Restaurant {
  id: string;
  slug: string;
  name: string;
  address: string;
  city: string;
  state: string;
  zipCode: string;
  phone: string;
  latitude: number;
  longitude: number;
  timeZone: string;
  /** Whether this is a shared drop-off point. Another restaurant's kitchen cooks for it. */
  isOutpost: boolean;
  permanentHours: readonly OpeningPeriod[];
  /** This week's hours; they differ from the permanent ones only while temporary hours hold. */
  hours: readonly OpeningPeriod[];
  /** Why the restaurant takes no orders for now; null while it takes them. */
  closedReason: string | null;
  /** A warning that the guest has to confirm before the menu opens. */
  warning: { title: string; description: string; timeout: number } | null;
  flexMessage: string | null;
  /** The tax on each dollar: 0.08875. */
  taxRate: number;
  /** Null: does not deliver. Amounts in cents. */
  delivery: { radiusMiles: number; fee: number; minSubtotal: number; minutes: { start: number; end: number } } | null;
  /** How many portions of dishes one order can hold. */
  maxQuantity: number;
  maxDeliveryQuantity: number;
  /** Where the courier leaves an outpost's orders. The customer chooses when there are several places. */
  dropOffLocations: readonly { id: string; name: string }[];
  sanitaryGrade: { text: string; url: string } | null;
  menu: readonly MenuCategory[];
}
