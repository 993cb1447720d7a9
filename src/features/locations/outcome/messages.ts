/**
 * Collects the message descriptors of the outcome views, which pass them to formatMessage when
 * they render. The id identifies a message for translation, and defaultMessage is the fallback
 * text. The modal and the inline panel use different no-store wording but share noStorePickup.
 * startDelivery and startLocations read the same in English yet have separate ids, so they can be
 * translated independently; changing one leaves the other as it is.
 */
export const messages = {
  noAddressTitle: { id: 'fDgbQF', defaultMessage: "Oh no! We couldn't find any locations." },
  noAddressText: { id: 'VtDB6M', defaultMessage: 'Try another search' },
  startDelivery: { id: 'Zw2FwV', defaultMessage: 'Enter an address above to get started.' },
  invalidAddressTitle: { id: 'orfDsy', defaultMessage: 'Sorry, the address you provided is not valid.' },
  invalidAddressText: {
    id: '/j6Ynr',
    defaultMessage: 'Please make sure to include the complete street address, including the zip code',
  },

  noStoreHeadline: { id: '0epvqi', defaultMessage: 'Oh no, we’re not delivering to your address' },
  noStoreClose: { id: '6Sem5L', defaultMessage: 'Close' },
  noStoreText: {
    id: 'SvRSK+',
    defaultMessage: 'Either delivery is not available at the moment or we haven’t launched in your area.',
  },
  noStoreNewAddress: { id: 'rIFTfH', defaultMessage: 'Try a new address' },
  noStorePickup: { id: 'ywlPn0', defaultMessage: 'Order pickup' },

  startPicture: { id: 'BLnf7h', defaultMessage: 'Ostrel customer with the location pin' },
  startLocations: { id: '3lI8JU', defaultMessage: 'Enter an address above to get started.' },
  nothingFoundPicture: { id: 'SfDdR+', defaultMessage: 'Seedless pea pod' },
  nothingFoundTitle: {
    id: 'HCRTD/',
    defaultMessage: "Oops, we couldn't find any Ostrel locations. Try another search",
  },
} as const;
