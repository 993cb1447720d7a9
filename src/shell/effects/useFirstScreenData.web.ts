import { useEffect, useState } from 'react';
import { useClient } from 'urql';

import { MenuContentRestaurantDocument } from '@/domain/menu/MenuContent.generated';

/** Asks for the menu that the address names as soon as it can be asked for: the screen's script is still on its way. */
export function useFirstScreenData(hasSession: boolean): void {
  const client = useClient();
  const [restaurantSlug] = useState(() => /^\/([^/]+)\/menu$/.exec(window.location.pathname)?.[1]);

  useEffect(() => {
    // The cache keeps the answer. The screen deals with a failure.
    if (hasSession && restaurantSlug) client.query(MenuContentRestaurantDocument, { id: restaurantSlug }).toPromise();
  }, [client, hasSession, restaurantSlug]);
}
