import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { AccessibilityInfo, type HostInstance, StyleSheet } from 'react-native';

import { measureElementInWindow, type WindowMeasurement } from '@/device/measuring/measureElement';

import { focusOnElement } from '../focus/focusOnElement';
import { useReturnedFocus } from '../focus/useReturnedFocus';
import { IconLink } from '../icons/IconLink';
import { COLORS } from '../theme/colors';
import { SIZES } from '../theme/sizes';
import { useResponsive } from '../theme/useResponsive';
import { EntranceView } from './EntranceView';
import { ENTRANCE_DURATION } from './EntranceViewProps';
import { NoticeBannerStrip, type NoticeBannerStripProps } from './NoticeBannerStrip';
import { type NoticeBannerPalette, noticeBannerPalettes } from './noticeBannerStyles';

export type NoticeBannerProps = Omit<NoticeBannerStripProps, 'ref' | 'testID' | 'isReadOut' | 'children'> & {
  palette?: NoticeBannerPalette;
  /** Without this, the banner stays until the guest closes it. */
  autoHideTimeout?: AutoHideTimeout;
  /** In ms, how long another view has shown it: it has come in and was read out, and has only the rest of its time. */
  seenFor?: number;
  /** Called when the banner has gone, by its button or by itself. */
  onClose?: () => void;
  /** Called with the place that the banner leaves, where it has taken the guest's presses. */
  onLeave?: (place: WindowMeasurement) => void;
  withCloseBtn?: boolean;
  /** Whether the screen reader's focus moves to the close button. */
  autoFocusCloseBtn?: boolean;
  closeBtnAccessibilityLabel?: string;
  closeBtnAccessibilityHint?: string;
};

/** A message that appears, is read out and disappears. To show a closed one again, mount a new one. */
export function NoticeBanner({
  palette = 'neutral',
  text,
  autoHideTimeout,
  seenFor = 0,
  style,
  onClose,
  onLeave,
  withCloseBtn = true,
  autoFocusCloseBtn = false,
  closeBtnAccessibilityLabel = 'Close',
  closeBtnAccessibilityHint = 'Closes notice banner',
  ...props
}: NoticeBannerProps) {
  const { isXS } = useResponsive().currentBreakpoint;
  const isNew = seenFor === 0;
  const [entrance] = useState(isNew ? { opacity: 0, transform: `translateY(${isXS ? 200 : -200}px)` } : {});
  const [isComingIn, setIsComingIn] = useState(isNew);
  const [isShown, setIsShown] = useState(true);
  const strip = useReturnedFocus(isShown, { toFields: true });
  const closeButton = useRef<HostInstance>(null);
  const hideDelay = getHideDelay(autoHideTimeout, text);

  const close = () => {
    setIsShown(false);
    onClose?.();
  };
  const hide = useEffectEvent(close);

  useEffect(() => {
    if (!isShown || hideDelay === undefined) return;
    const timer = setTimeout(() => hide(), hideDelay - seenFor);
    return () => clearTimeout(timer);
  }, [isShown, hideDelay, seenFor]);

  useEffect(() => {
    if (!isComingIn) return;
    const timer = setTimeout(() => setIsComingIn(false), ENTRANCE_DURATION);
    return () => clearTimeout(timer);
  }, [isComingIn]);

  const leave = useEffectEvent(() => {
    const place = isComingIn ? undefined : measureElementInWindow(strip);
    if (place) onLeave?.(place);
  });
  // At its end, the banner is still there to be measured.
  useLayoutEffect(() => () => leave(), []);

  useEffect(() => {
    if (text && isNew) AccessibilityInfo.announceForAccessibility(text);
  }, [text, isNew]);

  useEffect(() => {
    if (autoFocusCloseBtn) focusOnElement(closeButton);
  }, [autoFocusCloseBtn]);

  if (!isShown) return null;
  return (
    // On its way it passes over buttons, which a guest may be pressing.
    <EntranceView from={entrance} pointerEvents={isComingIn ? 'none' : undefined}>
      <NoticeBannerStrip
        ref={strip}
        testID="ot-notice-banner"
        text={text}
        isReadOut={isNew}
        {...props}
        style={[
          isXS ? styles.topBorder : styles.bottomBorder,
          { backgroundColor: noticeBannerPalettes[palette] },
          style,
        ]}
      >
        {withCloseBtn && (
          <IconLink
            ref={closeButton}
            name="IconBadgeClose"
            width={SIZES[6]}
            height={SIZES[6]}
            onPress={close}
            accessibilityLabel={closeBtnAccessibilityLabel}
            accessibilityHint={closeBtnAccessibilityHint}
            style={styles.closeButton}
          />
        )}
      </NoticeBannerStrip>
    </EntranceView>
  );
}

/** With "auto", the banner stays long enough to read the text. */
type AutoHideTimeout = 'auto' | 'never' | number;

const DELAY_WITHOUT_TEXT = 3000;

/** Gives the time in ms after which the banner disappears; undefined when it stays. */
function getHideDelay(timeout: AutoHideTimeout | undefined, text: string | undefined): number | undefined {
  if (timeout === 'auto') return text ? calculateEstimatedReadingTimeInMs(text) : DELAY_WITHOUT_TEXT;
  return timeout === 'never' ? undefined : timeout;
}

const MS_PER_MINUTE = 60_000;

/** The additional time in ms that a guest needs to notice the text. */
const EXTRA_TIME = 2000;

export function calculateEstimatedReadingTimeInMs(text: string, wordsPerMinute = 120): number {
  const wordsCount = text.trim().split(/\s+/).length;
  return (wordsCount / wordsPerMinute) * MS_PER_MINUTE + EXTRA_TIME;
}

const styles = StyleSheet.create({
  topBorder: { borderTopWidth: 1, borderTopColor: COLORS.GREEN_1 },
  bottomBorder: { borderBottomWidth: 1, borderBottomColor: COLORS.GREEN_1 },
  closeButton: { flexShrink: 0, marginLeft: SIZES[4] },
});
