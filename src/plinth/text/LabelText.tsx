import type { LABEL } from '../theme/typeScales';
import { Text } from './Text';
import { type ScaleTextProps, useScaleStyle } from './useScaleStyle';

const scale = {
  scaleName: 'LABEL',
  sizes: { 1: '14', 2: '12', 3: '10' },
  defaultSize: 1,
} as const;

export type LabelTextProps = ScaleTextProps<keyof typeof scale.sizes, keyof typeof LABEL>;

export function LabelText({ size, sizeMatch, style, ...props }: LabelTextProps) {
  return <Text {...props} style={useScaleStyle(scale, { size, sizeMatch, bold: props.bold, style })} />;
}
