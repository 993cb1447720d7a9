import type { BODY } from '../theme/typeScales';
import { Text } from './Text';
import { type ScaleTextProps, useScaleStyle } from './useScaleStyle';

const scale = {
  scaleName: 'BODY',
  sizes: { 1: '24', 2: '18', 3: '16', 4: '14', 5: '12' },
  defaultSize: 3,
} as const;

export type BodyTextProps = ScaleTextProps<keyof typeof scale.sizes, keyof typeof BODY>;

export function BodyText({ size, sizeMatch, style, ...props }: BodyTextProps) {
  return <Text {...props} style={useScaleStyle(scale, { size, sizeMatch, bold: props.bold, style })} />;
}
