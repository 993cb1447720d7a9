import { useResponsive } from '../../theme/useResponsive';

/** The diameter of the badge and of a stepper's buttons, and the size of their icons. */
const cardSizes = {
  xs: { diameter: 40, icon: 24 },
  sm: { diameter: 48, icon: 24 },
  md: { diameter: 64, icon: 30 },
} as const;

export type CardSize = keyof typeof cardSizes;

export function useCardSize(size?: CardSize) {
  const { match } = useResponsive();
  return cardSizes[size ?? match(['xs', 'sm'])];
}
