import { StyleSheet, View, type ViewProps } from 'react-native';

import { webOnlyStyles } from '@/device/platform/platform';

import { OPACITY } from '../../theme/opacity';
import { RADIUS } from '../../theme/radius';
import { SIZES } from '../../theme/sizes';
import { TRANSITIONS } from '../../theme/transitions';
import { ProductCardConstants } from '../productCardConstants';
import { useHovered } from './ProductCardV2Parts';

type ProductCardV2ContainerProps = ViewProps & {
  /** Makes the card react to the pointer, for one that can be pressed as a whole. */
  canHover?: boolean;
  size?: 'md' | 'lg';
};

/** The background of a dish's card. It is as high as its cell, so that all cards of a row have the same height. */
export function ProductCardV2Container({
  canHover = false,
  size = 'md',
  style,
  ...props
}: ProductCardV2ContainerProps) {
  const { isHovered, hoverProps } = useHovered();
  return (
    <View
      {...(canHover && hoverProps)}
      {...props}
      style={[
        styles.card,
        size === 'md' ? styles.medium : styles.large,
        canHover && livelyStyle,
        canHover && isHovered && styles.hovered,
        style,
      ]}
    />
  );
}

const livelyStyle = webOnlyStyles({ cursor: 'pointer', transition: TRANSITIONS.presets.colors });

const styles = StyleSheet.create({
  card: {
    flexGrow: 1,
    gap: SIZES[1],
    borderRadius: RADIUS.xlarge,
    backgroundColor: OPACITY.DARK_KALE.ALMOST_TRANSPARENT,
  },
  medium: {
    paddingTop: SIZES[2],
    paddingHorizontal: ProductCardConstants.CONTAINER_PADDING_X_MEDIUM,
    paddingBottom: SIZES[6],
  },
  large: { padding: ProductCardConstants.CONTAINER_PADDING_LARGE },
  hovered: { backgroundColor: OPACITY.KALE.LIGHTEST },
});
