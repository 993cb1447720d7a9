import { View } from 'react-native';

import { NutritionContainer } from './NutritionContainer';
import { NutritionDialog } from './NutritionDialog';
import { NutritionItem } from './NutritionItem';
import { NutritionList } from './NutritionList';

/** What a dish is made of in numbers: behind a floating button, or in line with the page. */
export const NutritionCalculator = {
  Floating: { Container: NutritionContainer, Dialog: NutritionDialog },
  Static: View,
  List: NutritionList,
  Item: NutritionItem,
};
