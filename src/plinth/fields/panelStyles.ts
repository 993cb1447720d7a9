import { StyleSheet } from 'react-native';

import { COLORS } from '../theme/colors';
import { OPACITY } from '../theme/opacity';
import { RADIUS } from '../theme/radius';
import { SIZES } from '../theme/sizes';

/** The styles of a field with a tinted background in place of the underline. */
export const panelStyles = StyleSheet.create({
  panel: {
    padding: SIZES[3],
    borderRadius: RADIUS.medium,
    borderBottomWidth: 0,
    backgroundColor: OPACITY.DARK_KALE.ALMOST_TRANSPARENT,
    outlineColor: COLORS.SPINACH,
    outlineWidth: 2,
  },
  input: { height: 'auto', lineHeight: SIZES[4] },
});
