import { useEffect, useEffectEvent } from 'react';

import { type NoticeBannerEntry, useNoticeBannersStackContext } from './NoticeBannersStackProvider';

/** Shows a notice, once for each id, until `show` no longer holds or the guest closes it. */
export function usePermanentNoticeBanner(
  show: boolean,
  text: string,
  id: string,
  look?: Omit<NoticeBannerEntry, 'id' | 'text'>,
) {
  const { push, remove } = useNoticeBannersStackContext();
  const pushNotice = useEffectEvent(() =>
    push({ palette: 'success', autoHideTimeout: 'never', ...look, id, text }, true),
  );

  // biome-ignore lint/correctness/useExhaustiveDependencies: another text is another notice
  useEffect(() => {
    if (!show) return;
    pushNotice();
    return () => remove(id);
  }, [show, text, id, remove]);

  return { dismiss: remove };
}
