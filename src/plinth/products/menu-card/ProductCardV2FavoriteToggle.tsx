/*
 * Draws the heart that marks a dish as a favorite; the caller owns the state and handles the
 * press.
 */
import { StyleSheet, View } from 'react-native';

import { IconLink, type IconLinkProps } from '../../icons/IconLink';
import { COLORS } from '../../theme/colors';
import { SIZES } from '../../theme/sizes';
import { getFavoriteLabel } from '../getFavoriteLabel';

export type ProductCardV2FavoriteToggleProps = Omit<IconLinkProps, 'name'> & { isActive?: boolean };

/** A heart in the card's top right corner. */
export function ProductCardV2FavoriteToggle({ isActive = false, ...props }: ProductCardV2FavoriteToggleProps) {
  // `name` follows the spread so that the heart matches `isActive`, while the colour and the label
  // before it can be replaced.
  return (
    <View style={styles.corner}>
      <IconLink
        color={COLORS.KALE}
        accessibilityLabel={getFavoriteLabel(isActive)}
        {...props}
        name={isActive ? 'IconFaveFill' : 'IconFaveStroke'}
      />
    </View>
  );
}

/**
 * The `zIndex` keeps the heart above a picture that comes later in the card.
 */
const styles = StyleSheet.create({ corner: { position: 'absolute', top: SIZES[4], right: SIZES[4], zIndex: 1 } });
