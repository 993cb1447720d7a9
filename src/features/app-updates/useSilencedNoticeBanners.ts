import { useLayoutEffect } from 'react';

import { useNoticeBannersStackContext } from '@/plinth/notices';

/** Drops every notice banner for as long as the caller is shown: what it would say is of no use then. */
export function useSilencedNoticeBanners(): void {
  const { enable, disable } = useNoticeBannersStackContext();
  useLayoutEffect(() => {
    disable();
    return enable;
  }, [enable, disable]);
}
