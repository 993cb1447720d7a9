import { useRef } from 'react';

import { useNoticeBannersStackContext } from '@/plinth/notices';

import { useRouteObserver } from './useRouteObserver';

/** Removes a modal's notices once the guest is back on the tabs, as they no longer apply there. */
export function useCloseNoticeBannersOnModalExit(): void {
  const { clear } = useNoticeBannersStackContext();
  const lastGroup = useRef<string>(undefined);

  useRouteObserver(({ segments: [group] }) => {
    if (lastGroup.current === '(modals)' && group !== '(modals)') clear();
    lastGroup.current = group;
  });
}
