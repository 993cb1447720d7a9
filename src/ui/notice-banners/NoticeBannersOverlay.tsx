import { useRef, useState } from 'react';
import { type HostInstance, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { measureElementInWindow, type WindowMeasurement } from '@/device/measuring/measureElement';
import { DoublePressGuard } from '@/plinth/buttons/DoublePressGuard';
import { useReduceMotionStatus } from '@/plinth/loading';
import {
  NOTICE_BANNER_PADDING,
  NoticeBannersStack,
  NoticeBannersStackWrapper,
  useIsFrontOverlay,
  useNoticeBannersStack,
  useNoticePlace,
} from '@/plinth/notices';
import { theme, useResponsive } from '@/plinth/theme';

/** Shows the app's notice banners above all that its parent draws. A dialog is a window of its own, with its own overlay. */
export function NoticeBannersOverlay() {
  const isFront = useIsFrontOverlay();
  const hasNotice = useNoticeBannersStack().some(({ targetId }) => targetId === undefined);
  const frame = useRef<HostInstance>(null);
  const [leftPlace, setLeftPlace] = useState({ number: 0, style: {} });

  const keepPlace = ({ x, y, width, height }: WindowMeasurement) => {
    const { x: left, y: top } = measureElementInWindow(frame) ?? { x: 0, y: 0 };
    setLeftPlace(({ number }) => ({ number: number + 1, style: { left: x - left, top: y - top, width, height } }));
  };
  return (
    <View ref={frame} style={styles.overlay}>
      {isFront && hasNotice && <Notices onLeave={keepPlace} />}
      {/* A second press on a notice's "Close", or one that comes just as it goes, must not reach what is below. */}
      {leftPlace.number > 0 && (
        <View key={leftPlace.number} style={[styles.leftPlace, leftPlace.style]}>
          <DoublePressGuard />
        </View>
      )}
    </View>
  );
}

/** The notices: at the bottom on XS, and otherwise at the top. They don't cover headers, buttons and fields. */
function Notices({ onLeave }: { onLeave: (place: WindowMeasurement) => void }) {
  const { top, bottom } = useSafeAreaInsets();
  const { isXS } = useResponsive().currentBreakpoint;
  const isMotionWanted = useReduceMotionStatus() === 'disabled';
  // The notice needs space for the system's bar only directly at the screen's edge.
  const getHeight = (height: number, offset: number) => (isXS && offset > 0 ? height + bottom : height);
  const { area, notice, place } = useNoticePlace(isXS ? 'bottom' : 'top', getHeight);
  const { offset = 0, left = 0, right = 0, hasMoved = false } = place ?? {};

  const bannerPadding = isXS
    ? { ...NOTICE_BANNER_PADDING, bottom: (offset > 0 ? 0 : bottom) + NOTICE_BANNER_PADDING.bottom }
    : { ...NOTICE_BANNER_PADDING, top: Math.max(NOTICE_BANNER_PADDING.top, top + theme.spacing[2]) };

  return (
    <View ref={area} style={styles.overlay}>
      <NoticeBannersStackWrapper
        pointerEvents="box-none"
        style={[
          styles.place,
          isXS ? styles.bottom : styles.top,
          { left, right },
          offset > 0 && { transform: [{ translateY: isXS ? -offset : offset }] },
          hasMoved && isMotionWanted && gliding,
        ]}
      >
        <View ref={notice} style={styles.notice}>
          <NoticeBannersStack bannerPadding={bannerPadding} onBannerLeave={onLeave} pointerEvents="box-none" />
        </View>
      </NoticeBannersStackWrapper>
    </View>
  );
}

const styles = StyleSheet.create({
  overlay: { ...StyleSheet.absoluteFill, zIndex: theme.zIndex.overModal, pointerEvents: 'box-none' },
  leftPlace: { position: 'absolute', pointerEvents: 'box-none' },
  place: { position: 'absolute' },
  top: { top: 0 },
  bottom: { bottom: 0 },
  notice: { pointerEvents: 'box-none' },
});
const gliding = { transition: 'transform 500ms cubic-bezier(0.16, 1, 0.3, 1)' };
