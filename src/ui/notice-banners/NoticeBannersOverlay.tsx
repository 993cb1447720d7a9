import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useReduceMotionStatus } from '@/plinth/loading';
import { useModalContext } from '@/plinth/modals/ModalProvider';
import { NOTICE_BANNER_PADDING, NoticeBannersStack } from '@/plinth/notices';
import { theme, useResponsive } from '@/plinth/theme';

import { useScreenBarsHeight } from './screenBars';

/** Shows the app's notice banners above all that its parent draws: at the bottom on XS, else at the top, clear of bars. */
export function NoticeBannersOverlay() {
  const { top, bottom } = useSafeAreaInsets();
  const { isXS } = useResponsive().currentBreakpoint;
  const isMotionWanted = useReduceMotionStatus() === 'disabled';
  const barsHeight = useScreenBarsHeight(isXS ? 'bottom' : 'top');
  const hasDialog = useModalContext()?.hasActiveModal;
  // A dialog covers the bars, and its own overlay begins at its own edge.
  const isBesideBars = barsHeight > 0 && !hasDialog;

  const bannerPadding = isXS
    ? { ...NOTICE_BANNER_PADDING, bottom: (isBesideBars ? 0 : bottom) + NOTICE_BANNER_PADDING.bottom }
    : { ...NOTICE_BANNER_PADDING, top: Math.max(NOTICE_BANNER_PADDING.top, top + theme.spacing[2]) };

  return (
    <NoticeBannersStack
      bannerPadding={bannerPadding}
      style={[
        styles.overlay,
        isBesideBars && { transform: [{ translateY: isXS ? -barsHeight : barsHeight }] },
        isBesideBars && isMotionWanted && gliding,
      ]}
    />
  );
}

const styles = StyleSheet.create({
  overlay: { ...StyleSheet.absoluteFill, zIndex: theme.zIndex.overModal, pointerEvents: 'box-none' },
});
const gliding = { transition: 'transform 500ms cubic-bezier(0.16, 1, 0.3, 1)' };
