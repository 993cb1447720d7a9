/*
 * Draws text of the wide display scale, turning the size and weight props into a look for
 * BaseText.
 */
import type { DISPLAY_WIDE } from '../theme/typeScales';
import { BaseText } from './BaseText';
import { type ScaleTextProps, useScaleLook } from './useScaleLook';

/**
 * Steps 3 and 4 both lead to '32', so choosing between them doesn't change the size.
 */
const scale = {
  scaleName: 'DISPLAY_WIDE',
  sizes: { 1: '80', 2: '40', 3: '32', 4: '32' },
  defaultSize: 1,
} as const;

export type DisplayWideTextProps = ScaleTextProps<keyof typeof scale.sizes, keyof typeof DISPLAY_WIDE>;

export function DisplayWideText({ size, sizeMatch, bold, underline, ...props }: DisplayWideTextProps) {
  return <BaseText {...props} look={useScaleLook(scale, { size, sizeMatch, bold, underline })} />;
}
