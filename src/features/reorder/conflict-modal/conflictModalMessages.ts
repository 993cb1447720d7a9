/**
 * Holds the react-intl messages about a past dish and its missing ingredients: labels, the
 * fragments that MissingIngredients joins to a sentence, and the words that describeLineItem uses
 * for a dish and its changes. `dressingModes` has a text for three modes and an empty one for any
 * other value, which describeLineItem filters out. Placeholder names such as `ingredients` must
 * match the keys passed to `formatMessage`.
 */
export const conflictModalMessages = {
  modalA11yLabel: { id: 'reorderConflictModalA11yLabel', defaultMessage: 'Review conflicts modal' },
  close: { id: 'N43NoV', defaultMessage: 'Close' },
  addToBagAnyway: { id: 'Eqb/i3', defaultMessage: 'Add to bag anyway' },

  unfortunately: { id: 'IQjlXc', defaultMessage: 'Unfortunately,' },
  and: { id: 'VvvHw7', defaultMessage: 'and' },
  is: { id: 'yWD/FA', defaultMessage: 'is' },
  are: { id: 'GUU+fl', defaultMessage: 'are' },
  currentlyUnavailable: { id: 'pCNB4P', defaultMessage: 'currently unavailable' },
  atThe: { id: 'Hju49E', defaultMessage: 'at the' },
  store: { id: 'oO/JDh', defaultMessage: 'store.' },
  forDeliveryAddress: { id: '0EzUSr', defaultMessage: 'for your delivery address.' },

  customProductName: { id: '9GYpcJ', defaultMessage: 'Custom {product_name}' },
  addedIngredients: { id: 'TMPsvj', defaultMessage: 'Added: {ingredients}' },
  removedIngredients: { id: 'ckbJKO', defaultMessage: 'Removed: {ingredients}' },
  dressingModes: {
    id: 'ER1JSd',
    defaultMessage:
      '{dressing_mode, select, ON_THE_SIDE {Dressing on the side} MIXED {Dressing mixed in} REMOVED {No dressing} other {}}',
  },
  plusBreadText: { id: 'jY7GBg', defaultMessage: '+ Bread' },
} as const;
