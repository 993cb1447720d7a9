import { RESPONSIVE_TYPE_SIZE_MAP, type ResponsiveTypeSize } from '../theme/responsiveTypeSizes';
import { TYPE_CONFIG, type TypePreset, type TypeScaleName } from '../theme/typeScales';

/** The sizes at the two ends: on a phone and on a wide desktop. */
export function getResponsiveSizeRange(size: ResponsiveTypeSize): readonly [smallest: string, largest: string] {
  const [smallest, , , largest] = RESPONSIVE_TYPE_SIZE_MAP[size];
  return [smallest, largest];
}

/** The presets at the two ends. A scale that lacks the small one keeps the large one everywhere. */
export function getStylePresets(size: ResponsiveTypeSize, scaleName: TypeScaleName) {
  const scale: Readonly<Record<string, TypePreset>> = TYPE_CONFIG[scaleName];
  const [smallest, largest] = getResponsiveSizeRange(size);
  return [scale[smallest] ?? scale[largest], scale[largest]] as const;
}
