import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { BodyText } from '../text/texts';
import { COLORS } from '../theme/colors';
import { ELEVATIONS } from '../theme/elevations';
import { RADIUS } from '../theme/radius';
import { SIZES } from '../theme/sizes';
import { useResponsive } from '../theme/useResponsive';
import { MovableView, type MovableViewProps } from './MovableView';
import { NoticeBanner, type NoticeBannerProps } from './NoticeBanner';
import {
  type NoticeBannerEntry,
  useNoticeBannersStack,
  useNoticeBannersStackContext,
} from './NoticeBannersStackProvider';
import { NOTICE_BANNER_PADDING, type NoticeBannerPadding } from './noticeBannerStyles';

export type NoticeBannersStackProps = Omit<NoticeBannersStackWrapperProps, 'children'> & {
  /** Shows only the banners with this target. Without it, those without a target are shown. */
  targetId?: string;
  bannerPadding?: NoticeBannerPadding;
  onBannerLeave?: NoticeBannerProps['onLeave'];
};

/** What was seen last, and since when. Another view takes it over when a dialog opens, which is a window of its own. */
let lastSeen: { entry?: NoticeBannerEntry; since: number } = { since: 0 };

const getSeenFor = (entry: NoticeBannerEntry | undefined) =>
  entry && entry === lastSeen.entry ? Date.now() - lastSeen.since : 0;

function noteSeen(entry: NoticeBannerEntry | undefined): void {
  if (entry && entry !== lastSeen.entry) lastSeen = { entry, since: Date.now() };
}

/** Shows the newest banner, and how many wait behind it. */
export function NoticeBannersStack({
  targetId,
  bannerPadding = NOTICE_BANNER_PADDING,
  onBannerLeave,
  ...props
}: NoticeBannersStackProps) {
  const { remove } = useNoticeBannersStackContext();
  const [newest, ...others] = useNoticeBannersStack().filter((entry) => entry.targetId === targetId);
  const [shown, setShown] = useState(() => ({ entry: newest, number: 0, seenFor: getSeenFor(newest) }));
  if (newest !== shown.entry) setShown({ entry: newest, number: shown.number + 1, seenFor: 0 });
  useEffect(() => noteSeen(newest), [newest]);
  if (!newest) return null;

  const { id: _id, targetId: _, onClose, autoHideTimeout = 'auto', padding = bannerPadding, ...banner } = newest;
  const close = () => {
    remove(newest);
    onClose?.();
  };
  return (
    <NoticeBannersStackWrapper {...props}>
      {/* Each message gets its own entrance and its own time, even one that takes the place of another with its id. */}
      <NoticeBanner
        key={shown.number}
        {...banner}
        {...{ autoHideTimeout, padding }}
        seenFor={shown.seenFor}
        onClose={close}
        onLeave={onBannerLeave}
      />
      {others.length > 0 && (
        <View role="status" style={styles.counter}>
          <BodyText size={5} style={styles.count}>
            {`+${others.length}`}
          </BodyText>
        </View>
      )}
    </NoticeBannersStackWrapper>
  );
}

export type NoticeBannersStackWrapperProps = MovableViewProps;

/** By default, touches go through this view and all its content. */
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

const styles = StyleSheet.create({
  counter: {
    ...ELEVATIONS[4],
    alignSelf: 'center',
    minWidth: 45,
    padding: SIZES[2],
    borderRadius: RADIUS.medium,
    backgroundColor: COLORS.NEUTRAL_7,
  },
  count: { textAlign: 'center' },
  stack: { gap: SIZES[4] },
  fromBelow: { flexDirection: 'column-reverse' },
});
