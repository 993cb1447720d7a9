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
  /** A shared drop-off point; the kitchen is that of another restaurant. */
  isOutpost: boolean;
  permanentHours: readonly OpeningPeriod[];
  /** This week's hours; they differ from the permanent ones only while temporary hours hold. */
  hours: readonly OpeningPeriod[];
  /** Why nothing can be ordered here for the time being; null while orders are taken. */
  closedReason: string | null;
  /** Asks for a confirmation before the menu opens. */
  warning: { title: string; description: string; timeout: number } | null;
  flexMessage: string | null;
  /** Part of a dollar: 0.08875. */
  taxRate: number;
  /** Null: does not deliver. Amounts in cents. */
  delivery: { radiusMiles: number; fee: number; minSubtotal: number; minutes: { start: number; end: number } } | null;
  /** Most portions of dishes in one order. */
  maxQuantity: number;
  maxDeliveryQuantity: number;
  /** Where an outpost's orders are left; the customer chooses when there are several. */
  dropOffLocations: readonly { id: string; name: string }[];
  sanitaryGrade: { text: string; url: string } | null;
  menu: readonly MenuCategory[];
}
