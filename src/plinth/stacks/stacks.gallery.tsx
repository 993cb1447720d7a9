/*
 * Shows the two stacks with the same four dishes. The rows compare items as wide as their content
 * with two per row; the column compares the breakpoint's gutter with a given gap and dividers.
 */
import { StyleSheet, View } from 'react-native';

import { Specimen, Specimens } from '../gallery/Specimens';
import { BodyText } from '../text/texts';
import { COLORS } from '../theme/colors';
import { RADIUS } from '../theme/radius';
import { SIZES } from '../theme/sizes';
import { HStack } from './HStack';
import { VStack } from './VStack';

export const title = 'Stacks';

/**
 * Each name is also a React key, so names must differ.
 */
const sides = ['Rosemary focaccia', 'Roasted carrots', 'Tomato soup', 'Wild rice'];

/**
 * Must stand above the tiles, which read these styles while the module loads: further down, the
 * constant would not be initialised yet.
 */
const styles = StyleSheet.create({
  tile: { backgroundColor: COLORS.WHITE, borderRadius: RADIUS.medium, padding: SIZES[4] },
});

/**
 * Built once and reused by three stacks, which is fine, as React elements are only descriptions.
 */
const tiles = sides.map((side) => (
  <View key={side} style={styles.tile}>
    <BodyText size={4}>{side}</BodyText>
  </View>
));

export default function StacksGallery() {
  return (
    <>
      <Specimens title="In rows">
        <Specimen label="as wide as their content" isWide>
          <HStack>{tiles}</HStack>
        </Specimen>
        <Specimen label="two in a row" isWide>
          <HStack itemsPerRow={2}>{tiles}</HStack>
        </Specimen>
      </Specimens>
      <Specimens title="In a column">
        <Specimen label="gutter of the breakpoint" isWide>
          <VStack>{tiles}</VStack>
        </Specimen>
        <Specimen label="with dividers" isWide>
          <VStack gap={24} hasDivider dividerColor={COLORS.LIGHT}>
            {sides.map((side) => (
              <BodyText key={side}>{side}</BodyText>
            ))}
          </VStack>
        </Specimen>
      </Specimens>
    </>
  );
}
