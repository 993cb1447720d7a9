/*
 * Renders the fixed parts of a customization page: a white footer bar with a picture, a text and a
 * button, and two headings for its sections. The container lays its children out in a row, so the
 * order in which a caller nests picture, text and button is their order from left to right. The
 * pieces hold no state and pass their props on to the shared components.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button, type ButtonProps } from '@/plinth/buttons';
import { getCloudinaryUrl, Image } from '@/plinth/images';
import { HighlightWords, type HighlightWordsProps } from '@/plinth/links';
import { BodyText } from '@/plinth/text';
import { OPACITY, theme } from '@/plinth/theme';

import genericImage from './generic-image.webp';

/** The footer of a page: its subject is on the left, the next step on the right. */
export function CustomizationFooterContainer({ children }: { children: ReactNode }) {
  // The shade comes before the children and is positioned absolutely, so it takes no place in the
  // row. It covers the 40 units directly above the footer and lets presses through to the content
  // there.
  return (
    <View style={styles.footer}>
      <View style={styles.shade} />
      {children}
    </View>
  );
}

/** The dish's picture, which extends over the footer's edge. */
export function CustomizationFooterImage({ url, alt }: { url?: string; alt: string }) {
  // The first step cuts out a part given in fractions: of a 1000 by 1000 picture it keeps 400 by
  // 660. The second asks for a width of 196, the same as in `styles.image`.
  const detail = [{ crop: 'crop', height: 0.66, width: 0.4 }, { width: 196 }] as const;
  return (
    <View style={styles.imageBox}>
      <Image
        source={url ? getCloudinaryUrl(url, detail) : genericImage}
        alt={alt}
        contentFit="contain"
        style={styles.image}
      />
    </View>
  );
}

/**
 * `style` is taken out of the props so that it is merged after the default colour instead of
 * replacing it.
 */
export function CustomizationFooterText({ style, ...props }: HighlightWordsProps) {
  return (
    <View style={styles.textBox}>
      <HighlightWords sizeMatch={['24']} {...props} style={[styles.text, style]} />
    </View>
  );
}

/**
 * The props come last, so a caller's `style` replaces the default one as a whole, minimum size and
 * padding included.
 */
export function CustomizationButton(props: ButtonProps) {
  return <Button size="large-wide" style={styles.button} {...props} />;
}

export function CustomizationSectionTitle({ children }: { children: ReactNode }) {
  return (
    <BodyText bold sizeMatch={['24']} style={styles.heading}>
      {children}
    </BodyText>
  );
}

export function CustomizationSectionSubtitle({ children }: { children: ReactNode }) {
  return (
    <BodyText bold sizeMatch={['18']} style={styles.heading}>
      {children}
    </BodyText>
  );
}

/**
 * Used both as the height and as the negative offset, which keeps the shade's lower edge on the
 * footer's upper edge.
 */
const SHADE_HEIGHT = 40;

const styles = StyleSheet.create({
  footer: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: theme.spacing[10],
    marginTop: 'auto',
    paddingTop: theme.spacing[6],
    paddingBottom: theme.spacing[8],
    paddingHorizontal: theme.spacing[10],
    backgroundColor: theme.colors.WHITE,
  },
  shade: {
    position: 'absolute',
    top: -SHADE_HEIGHT,
    left: 0,
    right: 0,
    height: SHADE_HEIGHT,
    // The first one lies on top.
    backgroundImage: `linear-gradient(${OPACITY.OATMEAL.TRANSPARENT}, ${OPACITY.OATMEAL.DARKER}), linear-gradient(${OPACITY.BLACK.TRANSPARENT}, ${OPACITY.BLACK.LIGHTEST})`,
    pointerEvents: 'none',
  },
  imageBox: { width: 107.8 },
  image: { position: 'absolute', left: -39.2, bottom: -58.8, width: 196, height: 196, pointerEvents: 'none' },
  textBox: { flex: 1 },
  text: { color: theme.colors.DARK_KALE },
  button: { minWidth: 190, minHeight: 72, paddingHorizontal: theme.spacing[8], borderWidth: 0 },
  heading: { color: theme.colors.BLACK },
});
