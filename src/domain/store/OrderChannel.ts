/** How an order reaches its guest: an outpost is a drop-off point that an office shares. */
export type OrderChannel = 'pickup' | 'delivery' | 'outpost';
