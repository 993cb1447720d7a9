/*
 * Shows the loading components side by side as labelled specimens: the brand's pictures, whole
 * loading areas, and placeholders. The component keeps no state, so what is on view follows from
 * the props written here and from the table of placeholder palettes.
 */
import { StyleSheet, View } from 'react-native';

import { Specimen, Specimens } from '../gallery/Specimens';
import { LoadingDots } from '../motion/LoadingDots';
import { COLORS } from '../theme/colors';
import { FlappyBowl } from './FlappyBowl';
import { LoadingAnimation } from './LoadingAnimation';
import { LoadingAnimationBackgroundPulse } from './LoadingAnimationBackgroundPulse';
import { LoadingPlaceholder, type PlaceholderPalette, placeholderPalettes } from './LoadingPlaceholder';
import { OstrelLogoSvg } from './OstrelLogoSvg';

export const title = 'Loading';

/**
 * The last group is built from the keys of `placeholderPalettes`, so a new palette gets its
 * specimen without a change here. The cast is needed because `Object.keys` is typed as plain
 * strings. The wide specimen gives each of its three rows a height, 24, 120 and 48, while its
 * column count depends on the breakpoint.
 */
export default function LoadingGallery() {
  return (
    <>
      <Specimens title="Brand">
        <Specimen label="word mark">
          <OstrelLogoSvg />
        </Specimen>
        <Specimen label="word mark in spinach">
          <OstrelLogoSvg color={COLORS.SPINACH} />
        </Specimen>
        <Specimen label="flappy bowl">
          <FlappyBowl />
        </Specimen>
      </Specimens>
      <Specimens title="Whole areas">
        <Specimen label="large">
          <LoadingAnimation />
        </Specimen>
        <Specimen label="small, on linen">
          <LoadingAnimation size="small" backgroundColor={COLORS.LINEN} />
        </Specimen>
        <Specimen label="pulsing ground">
          <View style={styles.ground}>
            <LoadingAnimationBackgroundPulse />
          </View>
        </Specimen>
        <Specimen label="dots">
          <View style={styles.dots}>
            <LoadingDots />
            <LoadingDots color={COLORS.SPINACH} />
          </View>
        </Specimen>
      </Specimens>
      <Specimens title="Placeholders">
        <Specimen label="three rows of their own height" isWide>
          <LoadingPlaceholder rows={3} columns={[2, 4]} rowHeight={[24, 120, 48]} palette="cream" />
        </Specimen>
        {(Object.keys(placeholderPalettes) as PlaceholderPalette[]).map((palette) => (
          <Specimen key={palette} label={palette}>
            <LoadingPlaceholder columns={3} columnWidth={56} rowHeight={56} palette={palette} />
          </Specimen>
        ))}
      </Specimens>
    </>
  );
}

/**
 * The pulse fills its parent by percentages, so its ground needs this fixed size to be visible.
 */
const styles = StyleSheet.create({
  ground: { width: 160, height: 160 },
  dots: { width: 160, height: 48, flexDirection: 'row' },
});
