import type { DISPLAY_WIDE } from '../theme/typeScales';
import { Text } from './Text';
import { type ScaleTextProps, useScaleStyle } from './useScaleStyle';

const scale = {
  scaleName: 'DISPLAY_WIDE',
  sizes: { 1: '80', 2: '40', 3: '32', 4: '32' },
  defaultSize: 1,
} as const;

export type DisplayWideTextProps = ScaleTextProps<keyof typeof scale.sizes, keyof typeof DISPLAY_WIDE>;

export function DisplayWideText({ size, sizeMatch, style, ...props }: DisplayWideTextProps) {
  return <Text {...props} style={useScaleStyle(scale, { size, sizeMatch, bold: props.bold, style })} />;
}
