/*
 * Draws display text: the props about size and weight become a look, and BaseText gets that look
 * with the rest.
 */
import type { DISPLAY } from '../theme/typeScales';
import { BaseText } from './BaseText';
import { type ScaleTextProps, useScaleLook } from './useScaleLook';

/**
 * The default is the largest step, 1, which stands for '48'.
 */
const scale = {
  scaleName: 'DISPLAY',
  sizes: { 1: '48', 2: '40', 3: '32', 4: '24' },
  defaultSize: 1,
} as const;

export type DisplayTextProps = ScaleTextProps<keyof typeof scale.sizes, keyof typeof DISPLAY>;

export function DisplayText({ size, sizeMatch, bold, underline, ...props }: DisplayTextProps) {
  return <BaseText {...props} look={useScaleLook(scale, { size, sizeMatch, bold, underline })} />;
}
