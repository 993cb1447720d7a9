import { useLayoutEffect } from 'react';

import { useNoticeBannersStackContext } from '@/plinth/notices';

/** Drops all notice banners while the caller is mounted, as the guest couldn't act on them. */
export function useSilencedNoticeBanners(): void {
  const { enable, disable } = useNoticeBannersStackContext();
  useLayoutEffect(() => {
    disable();
    return enable;
  }, [enable, disable]);
}
