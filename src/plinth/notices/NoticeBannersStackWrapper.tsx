import { StyleSheet } from 'react-native';

import { SIZES } from '../theme/sizes';
import { useResponsive } from '../theme/useResponsive';
import { MovableView, type MovableViewProps } from './MovableView';

export type NoticeBannersStackWrapperProps = MovableViewProps;

/** By default touches go through it and all that it holds. */
export function NoticeBannersStackWrapper({ pointerEvents = 'none', style, ...props }: NoticeBannersStackWrapperProps) {
  const { isXS } = useResponsive().currentBreakpoint;
  return <MovableView {...props} style={[styles.stack, touches[pointerEvents], isXS && styles.fromBelow, style]} />;
}

// Browsers know "box-none" only from registered styles.
const touches = StyleSheet.create({
  auto: { pointerEvents: 'auto' },
  none: { pointerEvents: 'none' },
  'box-none': { pointerEvents: 'box-none' },
  'box-only': { pointerEvents: 'box-only' },
});

const styles = StyleSheet.create({ stack: { gap: SIZES[4] }, fromBelow: { flexDirection: 'column-reverse' } });
