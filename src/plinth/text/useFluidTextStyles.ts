import type { TextStyle } from 'react-native';

import { getFluidSize, getWindowGrowth } from '../theme/getFluidSize';
import type { ResponsiveTypeSize } from '../theme/responsiveTypeSizes';
import type { TypeScaleName } from '../theme/typeScales';
import { useWindowReading } from '../theme/useWindowReading';
import { getStylePresets } from './getStylePresets';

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
