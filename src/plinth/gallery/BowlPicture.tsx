/*
 * Draws a bowl from plain views: a colored ground, a white rim, and in it a round bowl that clips
 * the circles placed by the list of ingredients.
 */
import { StyleSheet, View } from 'react-native';

import { COLORS } from '../theme/colors';

type Ingredient = { color: string; size: number; top: number; left: number };

/**
 * Later circles lie over earlier ones, so the order matters. Offsets count from the corner of the
 * 136-wide bowl: the apricot one ends at 82 + 44 = 126. `top` and `left` together form the React
 * key, so no two may share both.
 */
const ingredients: readonly Ingredient[] = [
  { color: COLORS.BASIL, size: 62, top: 10, left: 14 },
  { color: COLORS.SPINACH, size: 56, top: 58, left: 6 },
  { color: COLORS.SQUASH, size: 50, top: 16, left: 70 },
  { color: COLORS.APRICOT, size: 44, top: 62, left: 82 },
  { color: COLORS.POMEGRANATE, size: 22, top: 50, left: 62 },
  { color: COLORS.CREAM, size: 26, top: 86, left: 56 },
  { color: COLORS.TANGERINE, size: 16, top: 34, left: 60 },
  { color: COLORS.POMEGRANATE, size: 14, top: 78, left: 46 },
];

/** A drawing in place of a dish's photograph. */
export function BowlPicture({ ground }: { ground: string }) {
  return (
    <View style={[styles.ground, { backgroundColor: ground }]}>
      <View style={styles.rim}>
        <View style={styles.bowl}>
          {ingredients.map(({ color, size, top, left }) => (
            <View
              key={`${top}-${left}`}
              style={{
                position: 'absolute',
                top,
                left,
                width: size,
                height: size,
                borderRadius: size,
                backgroundColor: color,
              }}
            />
          ))}
        </View>
      </View>
    </View>
  );
}

/**
 * The rim measures 136 + 2 × 8 = 152, and a radius of 100 exceeds half of either width, which
 * makes both round.
 */
const styles = StyleSheet.create({
  ground: { aspectRatio: 1.6, alignItems: 'center', justifyContent: 'center' },
  rim: { padding: 8, borderRadius: 100, backgroundColor: COLORS.WHITE },
  bowl: { width: 136, height: 136, borderRadius: 100, overflow: 'hidden', backgroundColor: COLORS.KALE },
});
