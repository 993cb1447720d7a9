/*
 * Draws a dark pill of fixed size around a point that the caller gives, and fades it in and out.
 * One flag, `isShown`, drives both the fade and the focus hook, whose ref sits on the inner view
 * around the children.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { useReturnedFocus } from '../focus/useReturnedFocus';
import { FadeView } from '../images/FadeView';
import { COLORS } from '../theme/colors';
import { ELEVATIONS } from '../theme/elevations';
import { RADIUS } from '../theme/radius';
import { SIZES } from '../theme/sizes';

const pillSizes = {
  sm: { width: 102, height: SIZES[10] },
  md: { width: 122, height: SIZES[12] },
} as const;

type StepperPillProps = {
  isShown: boolean;
  size?: keyof typeof pillSizes;
  /** The pill's center, counted from its parent's corner. */
  centerX: number;
  centerY: number;
  children: ReactNode;
};

/** The dark ground of a stepper that floats over a small round button or beside it. */
export function StepperPill({ isShown, size = 'md', centerX, centerY, children }: StepperPillProps) {
  // The position is absolute, so the center has to be turned into a left and a top edge. In `md`,
  // 122 wide, a `centerX` of 20 gives 20 - 61 = -41: the pill then sticks out of its parent on the
  // left.
  const { width, height } = pillSizes[size];
  const content = useReturnedFocus(isShown);
  return (
    <FadeView
      show={isShown}
      style={[styles.pill, { width, height, left: centerX - width / 2, top: centerY - height / 2 }]}
    >
      <View ref={content} style={styles.content}>
        {children}
      </View>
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
  content: { flexGrow: 1, flexDirection: 'row' },
});
