/*
 * Draws a status as an icon beside a short text in the same color. The palette picks color and
 * icon, the size picks the type metrics and the gap between the two; the icon measures the same at
 * both sizes.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icon } from '../icons/Icon';
import { BodyText } from '../text/texts';
import { COLORS } from '../theme/colors';
import { RADIUS } from '../theme/radius';
import { SIZES } from '../theme/sizes';

/**
 * The keys also make up TagAlertPalette, so a new entry here widens the prop.
 */
const palettes = {
  neutral: { color: COLORS.NEUTRAL_2, icon: 'IconAlert' },
  notice: { color: COLORS.GREEN_2, icon: 'IconAlert' },
  success: { color: COLORS.SUCCESS, icon: 'IconBadgeCheck' },
  caution: { color: COLORS.CAUTION, icon: 'IconAlert' },
  cautionDark: { color: COLORS.TEXT_COLOR, icon: 'IconAlert' },
} as const;

const textSizes = {
  small: { fontSize: 12, lineHeight: 16, letterSpacing: 0.2, marginLeft: SIZES[1] },
  medium: { fontSize: 14, lineHeight: 18, letterSpacing: 0.1, marginLeft: SIZES[2] },
} as const;

export type TagAlertPalette = keyof typeof palettes;
export type TagAlertSize = keyof typeof textSizes;

export type TagAlertProps = {
  palette?: TagAlertPalette;
  size?: TagAlertSize;
  /** The icon and the text have the same test id, followed by ".icon" and ".text". */
  testID?: string;
  children?: ReactNode;
};

/** A status in one line: an icon and a few words. */
export function TagAlert({ palette = 'success', size = 'small', testID, children }: TagAlertProps) {
  const { color, icon } = palettes[palette];
  // Without a testID the parts get none either, instead of "undefined.icon". The color stands last
  // and wins over the other text styles.
  return (
    <View testID={testID} style={styles.box}>
      <View testID={testID && `${testID}.icon`} style={styles.icon}>
        <Icon name={icon} color={color} width={SIZES[4]} height={SIZES[4]} />
      </View>
      <BodyText testID={testID && `${testID}.text`} style={[styles.text, textSizes[size], { color }]}>
        {children}
      </BodyText>
    </View>
  );
}

/**
 * The icon stays at the top when the text wraps, and flexShrink lets the text wrap instead of
 * pushing past the row's edge.
 */
const styles = StyleSheet.create({
  box: { flexDirection: 'row', alignItems: 'center', borderRadius: RADIUS.small },
  icon: { alignSelf: 'flex-start' },
  text: { flexShrink: 1 },
});
