import { StyleSheet } from 'react-native';

import { SIZES } from '../theme/sizes';
import { useResponsive } from '../theme/useResponsive';
import { MovableView, type MovableViewProps } from './MovableView';

export type NoticeBannersStackWrapperProps = MovableViewProps;

/** By default touches go through it and all that it holds. */
export function NoticeBannersStackWrapper({ pointerEvents = 'none', style, ...props }: NoticeBannersStackWrapperProps) {
  const { isXS } = useResponsive().currentBreakpoint;
  return <MovableView {...props} style={[styles.stack, { pointerEvents }, isXS && styles.fromBelow, style]} />;
}

const styles = StyleSheet.create({ stack: { gap: SIZES[4] }, fromBelow: { flexDirection: 'column-reverse' } });
