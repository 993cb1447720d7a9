/**
 * Holds the field's and the chips' texts; the channel text chooses its word by addressType, with
 * Pickup for unknown values.
 */
export const messages = {
  search: { id: 'm292zr', defaultMessage: 'Search store, city, state, or zip' },
  enterAddress: { id: '54h4DY', defaultMessage: 'Enter delivery address' },
  clear: { id: '7w/3+6', defaultMessage: 'Clear' },
  clearHint: { id: 'BK6Gjp', defaultMessage: 'Clears entered text' },
  channel: {
    id: 'ZwI4qV',
    defaultMessage: '{addressType, select, pickup {Pickup} outpost {Outpost} delivery {Delivery} other {Pickup}}',
  },
} as const;
