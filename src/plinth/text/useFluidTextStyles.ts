import type { TextStyle } from 'react-native';

import { getFluidSize, getWindowGrowth } from '../theme/breakpoints';
import { RESPONSIVE_TYPE_SIZE_MAP, type ResponsiveTypeSize } from '../theme/responsiveTypeSizes';
import { TYPE_CONFIG, type TypePreset, type TypeScaleName } from '../theme/typeScales';
import { useWindowReading } from '../theme/useWindowReading';

export function getFluidTextStyles(growth: number, size: ResponsiveTypeSize, scaleName: TypeScaleName): TextStyle {
  const [smallest, largest] = getStylePresets(size, scaleName);
  if (!smallest || !largest) return {};
  return {
    fontSize: getFluidSize(growth, smallest.fontSize, largest.fontSize),
    lineHeight: getFluidSize(growth, smallest.lineHeight, largest.lineHeight),
    letterSpacing: getFluidSize(growth, smallest.letterSpacing, largest.letterSpacing),
  };
}

export function useFluidTextStyles(size: ResponsiveTypeSize, scaleName: TypeScaleName): TextStyle {
  return getFluidTextStyles(useWindowReading(getWindowGrowth), size, scaleName);
}

/** The sizes at the two ends: on a phone and on a wide desktop. */
export function getResponsiveSizeRange(size: ResponsiveTypeSize): readonly [smallest: string, largest: string] {
  const [smallest, , , largest] = RESPONSIVE_TYPE_SIZE_MAP[size];
  return [smallest, largest];
}

/** The smallest and the largest preset. A scale without a small one uses the large one everywhere. */
export function getStylePresets(size: ResponsiveTypeSize, scaleName: TypeScaleName) {
  const scale: Readonly<Record<string, TypePreset>> = TYPE_CONFIG[scaleName];
  const [smallest, largest] = getResponsiveSizeRange(size);
  return [scale[smallest] ?? scale[largest], scale[largest]] as const;
}
