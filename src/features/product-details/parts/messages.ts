import { defineMessages } from 'react-intl';

/** The texts of both layouts, for when the brand has none. */
export const messages = defineMessages({
  screenTitle: { id: 'Ot/r87', defaultMessage: 'Details' },
  goBack: { id: 'eZmevF', defaultMessage: 'Go back' },
  ingredientHighlightsTitle: { id: 'sFvDkv', defaultMessage: 'Ingredient Highlights' },
  nutritionInfoTitle: { id: '29n3wm', defaultMessage: 'Nutrition Info' },
});
