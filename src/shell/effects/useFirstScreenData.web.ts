import { useEffect, useEffectEvent } from 'react';
import { useClient } from 'urql';

import { MenuContentRestaurantDocument } from '@/domain/menu/MenuContent.generated';

/** Asks for the menu that the address names as soon as it can be asked for: the screen's script is still on its way. */
export function useFirstScreenData(hasSession: boolean): void {
  const client = useClient();

  const ask = useEffectEvent(() => {
    const [, id] = /^\/([^/]+)\/menu$/.exec(window.location.pathname) ?? [];
    // The cache keeps the answer. The screen deals with a failure.
    if (id) client.query(MenuContentRestaurantDocument, { id }).toPromise();
  });
  useEffect(() => {
    if (hasSession) ask();
  }, [hasSession]);
}
