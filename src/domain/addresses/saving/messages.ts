/**
 * Gives the texts for an address that can't be delivered to and for a change that failed, each
 * with its translation id. `as const` keeps ids and keys as literal types.
 */
export const messages = {
  zipCodeMissing: {
    id: 'addresses.zipCodeInvalid',
    defaultMessage: 'This address is not valid, please provide a zip code.',
  },
  streetIncomplete: {
    id: 'addresses.addressInvalid',
    defaultMessage: 'This address is not valid, please provide a street number.',
  },
  saveFailure: {
    id: 'addresses.saveFailure',
    defaultMessage: "Oops, we couldn't save your address, please try again.",
  },
  deleteFailure: {
    id: 'addresses.deleteFailure',
    defaultMessage: "Oops, we couldn't remove your address, please try again.",
  },
} as const;
