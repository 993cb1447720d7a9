import type { TITLE } from '../theme/typeScales';
import { Text } from './Text';
import { type ScaleTextProps, useScaleStyle } from './useScaleStyle';

const scale = {
  scaleName: 'TITLE',
  sizes: { 0: '120', 1: '80', 2: '64', 3: '48', 4: '40', 5: '32', 6: '24', 7: '18' },
  defaultSize: 1,
} as const;

export type TitleTextProps = ScaleTextProps<keyof typeof scale.sizes, keyof typeof TITLE>;

export function TitleText({ size, sizeMatch, style, ...props }: TitleTextProps) {
  return <Text {...props} style={useScaleStyle(scale, { size, sizeMatch, bold: props.bold, style })} />;
}
