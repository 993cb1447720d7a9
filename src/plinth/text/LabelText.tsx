/*
 * Draws label text in a look that useScaleLook finds from the size and weight props; BaseText
 * applies it.
 */
import type { LABEL } from '../theme/typeScales';
import { BaseText } from './BaseText';
import { type ScaleTextProps, useScaleLook } from './useScaleLook';

/**
 * The default step 1 stands for '14'; size={2} gives '12' and 3 gives '10'.
 */
const scale = {
  scaleName: 'LABEL',
  sizes: { 1: '14', 2: '12', 3: '10' },
  defaultSize: 1,
} as const;

export type LabelTextProps = ScaleTextProps<keyof typeof scale.sizes, keyof typeof LABEL>;

export function LabelText({ size, sizeMatch, bold, underline, ...props }: LabelTextProps) {
  return <BaseText {...props} look={useScaleLook(scale, { size, sizeMatch, bold, underline })} />;
}
