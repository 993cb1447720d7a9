import { useEffect, useEffectEvent } from 'react';
import { useClient } from 'urql';

import { MenuContentRestaurantDocument } from '@/domain/menu/MenuContent.generated';

/** Fetches the menu that the address names as soon as possible, while the screen's script is still loading. */
export function useFirstScreenData(hasSession: boolean): void {
  const client = useClient();

  const ask = useEffectEvent(() => {
    const [, id] = /^\/([^/]+)\/menu$/.exec(window.location.pathname) ?? [];
    // The answer goes into the cache. The screen itself handles a failure.
    if (id) client.query(MenuContentRestaurantDocument, { id }).toPromise();
  });
  useEffect(() => {
    if (hasSession) ask();
  }, [hasSession]);
}
