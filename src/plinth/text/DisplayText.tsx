import type { DISPLAY } from '../theme/typeScales';
import { Text } from './Text';
import { type ScaleTextProps, useScaleStyle } from './useScaleStyle';

const scale = {
  scaleName: 'DISPLAY',
  sizes: { 1: '48', 2: '40', 3: '32', 4: '24' },
  defaultSize: 1,
} as const;

export type DisplayTextProps = ScaleTextProps<keyof typeof scale.sizes, keyof typeof DISPLAY>;

export function DisplayText({ size, sizeMatch, style, ...props }: DisplayTextProps) {
  return <Text {...props} style={useScaleStyle(scale, { size, sizeMatch, bold: props.bold, style })} />;
}
