import type { TITLE } from '../theme/typeScales';
import { BaseText } from './BaseText';
import { type ScaleTextProps, useScaleLook } from './useScaleLook';

const scale = {
  scaleName: 'TITLE',
  sizes: { 0: '120', 1: '80', 2: '64', 3: '48', 4: '40', 5: '32', 6: '24', 7: '18' },
  defaultSize: 1,
} as const;

export type TitleTextProps = ScaleTextProps<keyof typeof scale.sizes, keyof typeof TITLE>;

export function TitleText({ size, sizeMatch, bold, underline, ...props }: TitleTextProps) {
  return <BaseText {...props} look={useScaleLook(scale, { size, sizeMatch, bold, underline })} />;
}
