/*
 * Draws body text by resolving its size and weight props to a look and handing the remaining props
 * to BaseText.
 */
import type { BODY } from '../theme/typeScales';
import { BaseText } from './BaseText';
import { type ScaleTextProps, useScaleLook } from './useScaleLook';

/**
 * Step 1 is the largest; the default step 3 stands for '16'.
 */
const scale = {
  scaleName: 'BODY',
  sizes: { 1: '24', 2: '18', 3: '16', 4: '14', 5: '12' },
  defaultSize: 3,
} as const;

export type BodyTextProps = ScaleTextProps<keyof typeof scale.sizes, keyof typeof BODY>;

export function BodyText({ size, sizeMatch, bold, underline, ...props }: BodyTextProps) {
  return <BaseText {...props} look={useScaleLook(scale, { size, sizeMatch, bold, underline })} />;
}
