/*
 * Draws two gradients, one for each end of a list, which lie over the rows and run between the
 * page's colour and a transparent one.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';

import { COLORS } from '../theme/colors';
import { OPACITY } from '../theme/opacity';

/**
 * PickerScrollView also uses this as its scroll padding, so both change together.
 */
export const SHADOW_GRADIENT_HEIGHT = 40;

const FADING = [COLORS.APP_BACKGROUND, OPACITY.OATMEAL.TRANSPARENT] as const;
const RISING = [OPACITY.OATMEAL.TRANSPARENT, COLORS.APP_BACKGROUND] as const;

function Top() {
  return <LinearGradient colors={FADING} locations={[0, 1]} style={[styles.shadow, styles.top]} />;
}

function Bottom() {
  return <LinearGradient colors={RISING} locations={[0, 1]} style={[styles.shadow, styles.bottom]} />;
}

/** Lets the rows of a scrolled list vanish into the page at its edges. */
export const PickerGradientShadow = { Top, Bottom };

/**
 * Touches pass through to the rows beneath. The zIndex keeps Top above a list that is rendered
 * after it.
 */
const styles = StyleSheet.create({
  shadow: {
    position: 'absolute',
    left: 0,
    right: 0,
    zIndex: 10,
    height: SHADOW_GRADIENT_HEIGHT,
    pointerEvents: 'none',
  },
  top: { top: 0 },
  bottom: { bottom: 0 },
});
