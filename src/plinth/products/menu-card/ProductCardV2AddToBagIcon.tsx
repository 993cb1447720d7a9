/*
 * Draws a round badge with a plus, or with loading dots while the dish is being added.
 */
import { StyleSheet, View } from 'react-native';

import { Icon } from '../../icons/Icon';
import { LoadingDots } from '../../loading/LoadingDots';
import { COLORS } from '../../theme/colors';
import { OPACITY } from '../../theme/opacity';
import { SIZES } from '../../theme/sizes';

export type ProductCardV2AddToBagIconProps = { isDisabled?: boolean; isLoading?: boolean };

/** Says that a press of the card adds the dish at once. It takes no presses itself. */
export function ProductCardV2AddToBagIcon({ isDisabled = false, isLoading = false }: ProductCardV2AddToBagIconProps) {
  // Serves the plus and the dots alike, so a disabled badge stays pale while it loads.
  const color = isDisabled ? OPACITY.DARK_KALE.LIGHT : COLORS.CHARCOAL;
  return (
    <View style={styles.badge}>
      {isLoading ? <LoadingDots color={color} /> : <Icon name="IconPlus" color={color} width={30} height={30} />}
    </View>
  );
}

/**
 * The radius equals the full width, more than the half that a circle needs. `pointerEvents` lets a
 * press fall through to the card.
 */
const styles = StyleSheet.create({
  badge: {
    width: SIZES[10],
    height: SIZES[10],
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: SIZES[10],
    backgroundColor: OPACITY.DARK_KALE.ALMOST_TRANSPARENT,
    pointerEvents: 'none',
  },
});
