import type { OrderSource } from '@/order-api/schemaTypes.generated';

/** Short names for the places where orders are made. */
export const OrderSourceValues = {
  NATIVE: 'native',
  KIOSK: 'kiosk',
  GENERIC_MARKETPLACE: 'marketplace',
  UBER_EATS_MARKETPLACE: 'ue_marketplace',
  DOORDASH_MARKETPLACE: 'dd_marketplace',
  GRUBHUB_MARKETPLACE: 'gh_marketplace',
  SHAREBITE_MARKETPLACE: 'sb_marketplace',
  MEALPAL_MARKETPLACE: 'mp_marketplace',
  FOODA_MARKETPLACE: 'fa_marketplace',
  EZCATER_MARKETPLACE: 'ezc_marketplace',
  EZCATER_B2B_MARKETPLACE: 'ezcb2b_marketplace',
} as const satisfies Record<OrderSource, string>;
