/** The texts of the reorder's steps. */
export const reorderMessages = {
  homeNavigation: { id: 'homeNavigation', defaultMessage: 'open home page' },
  reorderBack: { id: 'reorderConfirmLocationBack', defaultMessage: 'Back' },
  reorderClose: { id: 'reorderConfirmLocationClose', defaultMessage: 'Close' },
  reorderChangeLocation: { id: 'reorderChangeLocation', defaultMessage: 'Change location' },
  reorderContinueToBag: { id: 'reorderContinueToBag', defaultMessage: 'Continue to bag' },
  issueWithReordering: {
    id: 'issueWithReordering',
    defaultMessage:
      "We're sorry, but there was an issue reordering that item, please try placing an order from scratch.",
  },
  outcomeUnknown: {
    id: 'reorder.outcomeUnknown',
    defaultMessage: 'We have not heard back about your bag. Please look at it before you try again.',
  },
  returnToDish: { id: 'reorder.returnToDish', defaultMessage: 'Return to your dish' },

  reorderActiveBagWarningHeadline: {
    id: 'reorderActiveBagWarningHeadline',
    defaultMessage: 'You already have an active order',
  },
  reorderActiveBagWarningMessage: {
    id: 'reorderActiveBagWarningMessage',
    defaultMessage: 'Would you like to continue with a new order or return to your current bag?',
  },
  reorderActiveBagWarningCloseA11yHint: {
    id: 'reorderActiveBagWarningCloseA11yHint',
    defaultMessage: 'Closes the modal',
  },
  reorderActiveBagWarningReturnToBag: { id: 'reorderActiveBagWarningReturnToBag', defaultMessage: 'Return to bag' },
  reorderActiveBagWarningNewOrder: { id: 'reorderActiveBagWarningNewOrder', defaultMessage: 'New order' },

  reorderConfirmLocation: { id: 'reorderConfirmLocation', defaultMessage: 'Confirm {channel} location' },
  reorderMoreLocations: { id: 'reorderMoreLocations', defaultMessage: 'More locations' },

  reorderConflictsHeadline: { id: 'reorderConflictsHeadline', defaultMessage: 'Oops, almost there.' },
  reorderConflictsReorderingTo: { id: 'reorderConflictsReorderingTo', defaultMessage: 'Reordering to' },
  reorderConflictsReorderingFrom: { id: 'reorderConflictsReorderingFrom', defaultMessage: 'Reordering from' },
  reorderConflictsNotice: {
    id: 'reorderConflictsNotice',
    defaultMessage: 'We have to make some changes to your order. Unavailable items will not be added to your bag.',
  },
  reorderConflictsMixingUnsupported: {
    id: 'reorderConflictsMixingUnsupported',
    defaultMessage: 'Heads up — your dressings will come on the side.',
  },
  reorderContinue: { id: 'reorderContinue', defaultMessage: 'Continue' },
  reorderClearWarning: {
    id: 'reorderClearWarning',
    defaultMessage: 'Choosing another restaurant will clear your current bag.',
  },
  productImageAlt: { id: 'productImageAlt', defaultMessage: 'Product image' },
  productUnavailable: { id: 'productUnavailable', defaultMessage: 'Product unavailable' },
  ingredientsUnavailable: { id: 'ingredientsUnavailable', defaultMessage: '{ingredients} unavailable' },
  someIngredientsUnavailable: {
    id: 'someIngredientsUnavailable',
    defaultMessage: 'Some ingredients are unavailable',
  },
  caloriesText: { id: 'caloriesText', defaultMessage: '{calories} cals' },

  reorderConflictsNotOnMenuHeadline: {
    id: 'reorderConflictsNotOnMenuHeadline',
    defaultMessage: "Oops, that's not on the menu",
  },
  reorderConflictsNotOnMenuNotice: {
    id: 'reorderConflictsNotOnMenuNotice',
    defaultMessage: "Unfortunately it looks like this order can't be made at your location. Sorry about that.",
  },
  reorderViewMenu: { id: 'reorderViewMenu', defaultMessage: 'View menu' },
} as const;
