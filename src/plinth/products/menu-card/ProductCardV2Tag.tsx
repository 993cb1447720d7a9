/*
 * Shows a short text in capitals on a tilted white sticker that lies over its parent near the
 * upper left corner.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { BodyText } from '../../text/BodyText';
import { COLORS } from '../../theme/colors';
import { RADIUS } from '../../theme/radius';
import { SIZES } from '../../theme/sizes';

/** A badge like a sticker on the card's picture. */
export function ProductCardV2Tag({ children }: { children: ReactNode }) {
  return (
    <View style={styles.badge}>
      <View style={styles.frame}>
        <BodyText sizeMatch={['12']} bold style={styles.text}>
          {children}
        </BodyText>
      </View>
    </View>
  );
}

/**
 * The badge is placed absolutely, so it takes no room, and its zIndex lifts it above siblings
 * without one. Its width is fixed, so a long text wraps, and its padding leaves a white rim around
 * the frame's border.
 */
const styles = StyleSheet.create({
  badge: {
    position: 'absolute',
    top: SIZES[6],
    left: SIZES[4],
    zIndex: 1,
    width: 81,
    padding: SIZES[1],
    borderRadius: RADIUS.xxlarge,
    overflow: 'hidden',
    backgroundColor: COLORS.WHITE,
    transform: [{ rotate: '-13deg' }],
  },
  frame: {
    alignItems: 'center',
    justifyContent: 'center',
    padding: SIZES[2],
    borderWidth: 2,
    borderColor: COLORS.KALE,
    borderRadius: RADIUS.xxlarge,
  },
  text: { fontSize: 10, lineHeight: 12, color: COLORS.KALE, textAlign: 'center', textTransform: 'uppercase' },
});
