import { useRef } from 'react';

import { useNoticeBannersStackContext } from '@/plinth/notices';

import { useRouteObserver } from './useRouteObserver';

/** What a modal had to say is old news once the guest is back on the tabs. */
export function useCloseNoticeBannersOnModalExit(): void {
  const { clear } = useNoticeBannersStackContext();
  const lastGroup = useRef<string>(undefined);

  useRouteObserver(({ segments: [group] }) => {
    if (lastGroup.current === '(modals)' && group !== '(modals)') clear();
    lastGroup.current = group;
  });
}
