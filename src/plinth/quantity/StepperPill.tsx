import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { FadeView } from '../images/FadeView';
import { COLORS } from '../theme/colors';
import { ELEVATIONS } from '../theme/elevations';
import { RADIUS } from '../theme/radius';
import { SIZES } from '../theme/sizes';

const pillSizes = {
  sm: { width: 102, height: SIZES[10] },
  md: { width: 122, height: SIZES[12] },
} as const;

export type StepperPillProps = {
  isShown: boolean;
  size?: keyof typeof pillSizes;
  /** Of the pill, from its parent's corner. */
  centerX: number;
  centerY: number;
  children: ReactNode;
};

/** The dark ground of a stepper that floats over a small round button or beside it. */
export function StepperPill({ isShown, size = 'md', centerX, centerY, children }: StepperPillProps) {
  const { width, height } = pillSizes[size];
  return (
    <FadeView
      show={isShown}
      style={[styles.pill, { width, height, left: centerX - width / 2, top: centerY - height / 2 }]}
    >
      {children}
    </FadeView>
  );
}

const styles = StyleSheet.create({
  pill: {
    position: 'absolute',
    flexDirection: 'row',
    borderRadius: RADIUS['3xLarge'],
    overflow: 'hidden',
    backgroundColor: COLORS.KALE,
    ...ELEVATIONS[3],
  },
});
