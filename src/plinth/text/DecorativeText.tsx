/*
 * Draws text in the ornate font at a size chosen by the window's breakpoint. Styles are stacked
 * from the size preset to the caller's style, so each later layer can override the ones before it.
 */
import { Text as PlatformText } from 'react-native';

import { getBreakpointPosition, matchBreakpoint } from '../theme/breakpoints';
import { FONTS } from '../theme/fonts';
import { DECORATIVE, type TypePreset } from '../theme/typeScales';
import { useWindowReading } from '../theme/useWindowReading';
import type { BaseTextProps } from './Text';

export type DecorativeTextProps = BaseTextProps & {
  /** Exact sizes in px, one per breakpoint, the narrowest first. */
  sizeMatch?: readonly `${keyof typeof DECORATIVE}`[];
  bold?: boolean;
  italic?: boolean;
  underline?: boolean;
};

const regular = { fontFamily: FONTS.OSTREL_DECO_REGULAR, fontWeight: '400' } as const;
/**
 * The slant comes from a family of its own, so no fontStyle is set.
 */
const regularItalic = { fontFamily: FONTS.OSTREL_DECO_REGULAR_ITALIC, fontWeight: '400' } as const;
const semibold = { fontFamily: FONTS.OSTREL_DECO_SEMIBOLD, fontWeight: '600' } as const;
const semiboldItalic = { fontFamily: FONTS.OSTREL_DECO_SEMIBOLD_ITALIC, fontWeight: '600' } as const;
const underlined = { textDecorationLine: 'underline' } as const;

/** Roomier than the scale's own: the ornate letters reach further up and down. */
const lineHeights: Readonly<Record<string, number>> = { 48: 62, 36: 48, 32: 42, 24: 32, 22: 30 };

export function DecorativeText({ sizeMatch = ['36'], bold, italic, underline, style, ...props }: DecorativeTextProps) {
  const size = matchBreakpoint(useWindowReading(getBreakpointPosition), sizeMatch);
  const presets: Readonly<Record<string, TypePreset>> = DECORATIVE;
  // bold and italic together select one of four faces: both true gives semiboldItalic.
  const upright = bold ? semibold : regular;
  const slanted = bold ? semiboldItalic : regularItalic;
  // The default '36' gets line height 48, placed after the preset so that it replaces the preset's
  // own. A size added to DECORATIVE needs an entry in lineHeights too, which the compiler won't
  // ask for.
  return (
    <PlatformText
      {...props}
      style={[
        presets[size],
        italic ? slanted : upright,
        { lineHeight: lineHeights[size] },
        underline && underlined,
        style,
      ]}
    />
  );
}
