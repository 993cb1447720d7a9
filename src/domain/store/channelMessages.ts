/** How an order reaches its guest: an outpost is a drop-off point that an office shares. */
export type OrderChannel = 'pickup' | 'delivery' | 'outpost';

/** The names of the channels, with the channel as `order_channel`. An unknown channel has no name. */
export const channelMessages = {
  name: {
    id: 'MB2f4j',
    defaultMessage: '{order_channel, select, pickup {Pickup} delivery {Delivery} outpost {Outpost} other {}}',
  },
  /** Stands between the channel's name and the location's. */
  joiner: {
    id: 'oS2psB',
    defaultMessage: '{order_channel, select, pickup { from } delivery { to } outpost { at } other { }}',
  },
  /** Ahead of a location's name. */
  prefix: {
    id: 'BCuCa+',
    defaultMessage:
      '{order_channel, select, pickup {Pickup from} delivery {Delivery to} outpost {Outpost at} other {}}',
  },
  /** The full title, with the location's name as `location`. */
  title: {
    id: 'NEhXNk',
    defaultMessage:
      '{order_channel, select, pickup {Pickup from {location}} delivery {Delivery to {location}} outpost {Outpost at {location}} other {}}',
  },
} as const;
