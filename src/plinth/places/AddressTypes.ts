/** The channels through which an order reaches its guest. */
export const AddressTypes = {
  delivery: 'delivery',
  outpost: 'outpost',
  pickup: 'pickup',
  kiosk: 'kiosk',
  'in-store': 'in-store',
} as const;

export type AddressTypes = (typeof AddressTypes)[keyof typeof AddressTypes];
