import { useIntl } from 'react-intl';
import { StyleSheet } from 'react-native';

import { NoticeBannersStack } from '@/plinth/notices';
import { usePermanentNoticeBanner } from '@/plinth/notices/usePermanentNoticeBanner';
import { useResponsive } from '@/plinth/theme';

const LATE_NOTICE_ID = 'late-notice';

/** Says once that an order is late, for as long as it is. */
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
  // Chromium leaves out as much of a map's lower edge as something opaque covers of the upper one.
  // The faint transparency can go once it draws the whole.
  top: { position: 'absolute', zIndex: 2, top: 0, left: 0, right: 0, opacity: 0.99 },
});
