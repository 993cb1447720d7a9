/*
 * Draws a text in a pill and takes both colours from one palette entry, so that ground and text
 * stay matched.
 */
import { StyleSheet, View } from 'react-native';

import { BodyText, type BodyTextProps } from '../../text/BodyText';
import { COLORS } from '../../theme/colors';
import { SIZES } from '../../theme/sizes';

/**
 * The keys are the allowed `palette` values through `keyof typeof`, so a new entry needs no change
 * to the props.
 */
const palettes = {
  'sweet-corn': { ground: { backgroundColor: COLORS.SWEET_CORN }, text: { color: COLORS.KALE } },
  forest: { ground: { backgroundColor: COLORS.FOREST }, text: { color: COLORS.CREAM } },
} as const;

export type LoyaltyOfferCardTagProps = BodyTextProps & { palette?: keyof typeof palettes };

export function LoyaltyOfferCardTag({ palette = 'sweet-corn', style, ...props }: LoyaltyOfferCardTagProps) {
  const { ground, text } = palettes[palette];
  return (
    <View style={[styles.pill, ground]}>
      <BodyText sizeMatch={['18']} {...props} style={[text, style]} />
    </View>
  );
}

const styles = StyleSheet.create({ pill: { maxWidth: '100%', paddingHorizontal: SIZES[2], borderRadius: 50 } });
