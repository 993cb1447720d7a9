import { PixelRatio } from 'react-native';

import type { NutritionAmounts } from '@/domain/menu/nutrition/nutritionFacts';
import { useProductMicroNutritionData } from '@/domain/menu/nutrition/useProductMicroNutritionData';
import { ProductCardV2 } from '@/plinth/products';

interface MenuContentProductCardNutritionProps {
  baseProduct: NutritionAmounts;
  caloriesOverride?: number;
}

/** With large letters, two values fill a line. */
const LARGE_FONT_SCALE = 1.3;

export function MenuContentProductCardNutrition({
  baseProduct,
  caloriesOverride,
}: MenuContentProductCardNutritionProps) {
  const calories = caloriesOverride ?? baseProduct.calories;
  const entries = useProductMicroNutritionData({ baseProduct: { ...baseProduct, calories } });
  if (entries.length === 0) return null;
  return (
    <ProductCardV2.NutritionData.Stack lineBreakAfter={PixelRatio.getFontScale() >= LARGE_FONT_SCALE ? 2 : undefined}>
      {entries.map(({ label, labelShort = label, value }) => (
        <ProductCardV2.NutritionData.Item key={label} value={value} label={labelShort} />
      ))}
    </ProductCardV2.NutritionData.Stack>
  );
}
