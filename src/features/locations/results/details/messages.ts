/**
 * Holds the texts of the details dialog, its order button and the ways to reach a location.
 * Delivery and restaurant have separate ids for "Order now", so each can be translated separately.
 */
export const messages = {
  label: { id: 'cnoNuY', defaultMessage: 'Location details for {name}' },
  orderNow: { id: 'wNXRvw', defaultMessage: 'Order now' },
  orderDelivery: { id: '2111Hu', defaultMessage: 'Order now' },
  scheduleDelivery: { id: 'lcTt3/', defaultMessage: 'Schedule for later' },

  call: { id: 'LGpUo8', defaultMessage: 'Call' },
  directions: { id: 'O+V7gH', defaultMessage: 'Directions' },
  requestRide: { id: 'oRhkjF', defaultMessage: 'Request Uber' },
  copyAddress: { id: '38lVVI', defaultMessage: 'Copy Address' },
  addressCopied: { id: 'Z+/+4A', defaultMessage: 'Address copied to your clipboard' },
} as const;
