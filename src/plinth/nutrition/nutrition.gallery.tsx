/*
 * Shows the nutrition calculator in its two forms with the same sample values: floating over a
 * mock screen, and static within a page. The floating one opens and closes through state kept
 * here, while the static one has no state. The two also differ in their items, which are stacked
 * in the first and horizontal in the second.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Specimen, Specimens } from '../gallery/Specimens';
import { COLORS } from '../theme/colors';
import { RADIUS } from '../theme/radius';
import { SIZES } from '../theme/sizes';
import { NutritionCalculator } from './NutritionCalculator';

export const title = 'Nutrition';

/**
 * Each entry is spread into an Item as its props, and its label is also the React key, so labels
 * must differ.
 */
const values = [
  { label: 'Protein', value: '38g' },
  { label: 'Carbs', value: '61g' },
  { label: 'Fat', value: '29g' },
  { label: 'Fiber', value: '11g' },
  { label: 'Cal', value: '690' },
];

export default function NutritionGallery() {
  // The dialog doesn't open by itself: it reports the press and shows what isShown says. The
  // toggle's spoken label follows the same state.
  const [isShown, setIsShown] = useState(false);
  return (
    <Specimens title="Nutrition calculator">
      <Specimen label="over a screen" isWide>
        <View style={styles.screen}>
          <NutritionCalculator.Floating.Container>
            <NutritionCalculator.Floating.Dialog
              isShown={isShown}
              onTogglePress={() => setIsShown(!isShown)}
              toggleA11yLabel={isShown ? 'Hide nutrition calculator' : 'Show nutrition calculator'}
              dialogA11yLabel="Nutrition calculator popover"
            >
              <NutritionCalculator.List>
                {values.map((item) => (
                  <NutritionCalculator.Item key={item.label} {...item} />
                ))}
              </NutritionCalculator.List>
            </NutritionCalculator.Floating.Dialog>
          </NutritionCalculator.Floating.Container>
        </View>
      </Specimen>
      <Specimen label="in line" isWide>
        <NutritionCalculator.Static>
          <NutritionCalculator.List withoutSpacing>
            {values.map((item) => (
              <NutritionCalculator.Item key={item.label} {...item} direction="horizontal" />
            ))}
          </NutritionCalculator.List>
        </NutritionCalculator.Static>
      </Specimen>
    </Specimens>
  );
}

/**
 * The fixed height with flex-end puts the calculator at the lower edge, with free space above it.
 */
const styles = StyleSheet.create({
  screen: {
    height: 240,
    justifyContent: 'flex-end',
    padding: SIZES[4],
    borderRadius: RADIUS.large,
    backgroundColor: COLORS.QUINOA,
  },
});
