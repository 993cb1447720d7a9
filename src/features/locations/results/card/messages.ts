/**
 * Holds the texts of a location's card, each with its id and its English default. The details
 * dialog borrows the ones for the estimate and for a closed restaurant. A name in braces is filled
 * in by formatMessage: an estimate of 25 reads "25 minutes".
 */
export const messages = {
  label: { id: '5XPcGe', defaultMessage: 'Location result for {restaurant}' },
  labelWithDistance: { id: 'sCJ7mQ', defaultMessage: 'Location result for {restaurant}, {distance} miles away' },
  delivery: { id: 'Tdpwgv', defaultMessage: 'Delivery' },
  distance: { id: 'aUsoT7', defaultMessage: '{distance} miles away' },
  details: { id: 'EJtz6b', defaultMessage: 'Open location details for {name}' },
  orderLater: { id: 'QcwxLJ', defaultMessage: 'Order later' },
  orderNow: { id: '1Uh1bm', defaultMessage: 'Order now' },

  estimate: { id: 'bhNz9F', defaultMessage: '{estimate} minutes' },
  closed: { id: 'GLSvgq', defaultMessage: 'Closed' },

  farLabel: { id: '+bz24l', defaultMessage: '"Far away location" modal' },
  farHeadline: { id: 'eiWMHF', defaultMessage: 'Heads up - it appears you are far away from {location}' },
  goBack: { id: 'bNwFXf', defaultMessage: 'Go Back' },
  continue: { id: 'fUFAss', defaultMessage: 'Continue' },
} as const;
