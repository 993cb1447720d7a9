import { useEffect } from 'react';
import { useIntl } from 'react-intl';
import { StyleSheet } from 'react-native';

import { NoticeBannersStack, useNoticeBannersStackContext } from '@/plinth/notices';
import { useResponsive } from '@/plinth/theme';

const LATE_NOTICE_ID = 'late-notice';

/** Says once that an order is late, for as long as it is. */
export function useLateOrderNoticeBanner({ isLate = false }: { isLate?: boolean }): void {
  const { formatMessage } = useIntl();
  const { push, remove } = useNoticeBannersStackContext();
  const text = formatMessage({
    id: 'FE4X2y',
    defaultMessage: "Sorry we're running a little behind with your order",
  });

  useEffect(() => {
    if (!isLate) return;
    const removeNotice = () => remove(LATE_NOTICE_ID);
    const place = { id: LATE_NOTICE_ID, targetId: LATE_NOTICE_ID };
    push({ ...place, text, palette: 'success', autoHideTimeout: 'never', onClose: removeNotice }, true);
    return removeNotice;
  }, [isLate, text, push, remove]);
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
