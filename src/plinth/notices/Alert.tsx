import type { ComponentProps } from 'react';
import { View } from 'react-native';

import { BodyText, type BodyTextProps } from '../text/texts';
import { COLORS } from '../theme/colors';
import { OPACITY } from '../theme/opacity';
import { RADIUS } from '../theme/radius';
import { SIZES } from '../theme/sizes';

/** A short notice that is part of its screen. */
export const Alert = { Container: AlertContainer, Text: AlertText };

export function AlertText(props: BodyTextProps) {
  return <BodyText sizeMatch={['14']} {...props} />;
}

export const paletteStyles = {
  info: { backgroundColor: OPACITY.KALE.LIGHTEST },
  success: { backgroundColor: COLORS.CUCUMBER },
  caution: { backgroundColor: COLORS.PEACH },
} as const;

export const sizeStyles = {
  md: { gap: SIZES[2], borderRadius: RADIUS.medium, paddingVertical: SIZES[2], paddingHorizontal: SIZES[4] },
  lg: { gap: SIZES[4], borderRadius: RADIUS.large, paddingVertical: SIZES[4], paddingHorizontal: SIZES[6] },
} as const;

export type AlertContainerProps = ComponentProps<typeof View> & {
  /** Without a palette, the box has no background. */
  palette?: keyof typeof paletteStyles;
  size?: keyof typeof sizeStyles;
};

export function AlertContainer({ palette, size = 'md', style, ...props }: AlertContainerProps) {
  return <View {...props} style={[sizeStyles[size], palette && paletteStyles[palette], style]} />;
}
