import { useIntl } from 'react-intl';
import { StyleSheet } from 'react-native';

import { NoticeBannersStack } from '@/plinth/notices';
import { usePermanentNoticeBanner } from '@/plinth/notices/usePermanentNoticeBanner';
import { useResponsive } from '@/plinth/theme';

const LATE_NOTICE_ID = 'late-notice';

/** Shows one notice while an order is late. */
export function useLateOrderNoticeBanner({ isLate = false }: { isLate?: boolean }): void {
  const { formatMessage } = useIntl();
  const text = formatMessage({
    id: 'FE4X2y',
    defaultMessage: "Sorry we're running a little behind with your order",
  });
  usePermanentNoticeBanner(isLate, text, LATE_NOTICE_ID, { targetId: LATE_NOTICE_ID });
}

/** It stays, so it has a place of its own: in the page on phones, else over the map. */
export function LateOrderNotice() {
  const { isXS } = useResponsive().currentBreakpoint;
  return <NoticeBannersStack targetId={LATE_NOTICE_ID} pointerEvents="box-none" style={!isXS && styles.top} />;
}

const styles = StyleSheet.create({
  // When something opaque covers the upper edge of a map, Chromium leaves out the same height at its lower edge. This
  // slight transparency can go once Chromium draws the whole map.
  top: { position: 'absolute', zIndex: 2, top: 0, left: 0, right: 0, opacity: 0.99 },
});
