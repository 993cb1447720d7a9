/*
 * Lists a dish's nutrition facts as rows of label and value. The fixed groups set the order and
 * the dividing lines, while the hook supplies the facts by key. Facts that are missing drop out,
 * and a group without facts disappears together with its line.
 */
import { StyleSheet, View } from 'react-native';

import type { NutritionKey } from '@/domain/menu/nutrition/nutritionFacts';
import { useProductNutritionData } from '@/domain/menu/nutrition/useProductNutritionData';
import { BodyText } from '@/plinth/text';
import { theme } from '@/plinth/theme';

import type { BaseProduct } from '../data/useProductDetailsRemoteData';

/** Related facts are grouped between two lines. */
const groups: readonly (readonly NutritionKey[])[] = [
  ['calories'],
  ['caloriesFromFat', 'saturatedFatG', 'transFatG'],
  ['cholesterolMg', 'sodiumMg'],
  ['totalCarbsG', 'dietaryFiberG', 'sugarsG'],
  ['proteinG'],
];

/** All known nutrition facts of the dish. */
export function ProductNutritionData({ baseProduct }: { baseProduct: BaseProduct }) {
  const facts = useProductNutritionData({ baseProduct });
  return (
    <View style={styles.table}>
      {groups.map((keys, index) => {
        // A missing fact becomes an empty array, which flatMap removes. If only sodium is known in
        // the group of cholesterol and sodium, one entry remains.
        const entries = keys.flatMap((key) => facts[key] ?? []);
        if (entries.length === 0) return null;
        // Each key belongs to one group, so the first key identifies the group even when others
        // are hidden. The line goes above every group except the first in the fixed order.
        return (
          <View key={keys[0]} role="list" style={[styles.group, index > 0 && styles.divided]}>
            {entries.map(({ label, value }) => (
              <View key={label} role="listitem" style={styles.entry}>
                <BodyText sizeMatch={['16']} style={[styles.text, styles.label]}>
                  {label}
                </BodyText>
                <BodyText sizeMatch={['16']} style={styles.text}>
                  {value}
                </BodyText>
              </View>
            ))}
          </View>
        );
      })}
    </View>
  );
}

/**
 * Only the label shrinks, so a long one wraps and the value keeps its place at the right edge.
 */
const styles = StyleSheet.create({
  table: { gap: theme.spacing[4] },
  group: { gap: 10 },
  divided: { paddingTop: theme.spacing[4], borderTopWidth: 1, borderTopColor: theme.colors.LIGHT },
  entry: { flexDirection: 'row', justifyContent: 'space-between', gap: theme.spacing[2] },
  label: { flexShrink: 1 },
  text: { color: theme.colors.KALE },
});
