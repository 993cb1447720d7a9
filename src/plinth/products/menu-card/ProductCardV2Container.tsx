import { StyleSheet, View, type ViewProps } from 'react-native';

import { webOnlyStyles } from '@/device/platform/platform';

import { OPACITY } from '../../theme/opacity';
import { RADIUS } from '../../theme/radius';
import { SIZES } from '../../theme/sizes';
import { TRANSITIONS } from '../../theme/transitions';
import { ProductCardConstants } from '../productCardConstants';
import { useHovered } from './ProductCardV2Parts';

type ProductCardV2ContainerProps = ViewProps & {
  /** For a card that can be pressed as a whole: it answers to the pointer. */
  canHover?: boolean;
  size?: 'md' | 'lg';
};

/** The ground of a dish. As high as its cell, so that the cards of a row end together. */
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
