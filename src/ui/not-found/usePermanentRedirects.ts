import { useIsFocused, usePathname } from 'expo-router';
import { useEffect, useEffectEvent } from 'react';

import { useNavigationReset } from '@/domain/navigation/navigationReset';

/** A tab and, where it isn't the tab's first, the screen inside: both by their route names. */
type RedirectTarget = { tab: string; screen?: string };

/** Addresses that the website once had, and that are still in mails, search engines and bookmarks. */
export const permanentRedirects: Readonly<Record<string, RedirectTarget>> = {
  '/location': { tab: '(menu)', screen: 'locations/index' },
  '/menu': { tab: 'account', screen: 'menu/index' },
  '/profile': { tab: 'account', screen: 'info/index' },
  '/account/profile': { tab: 'account', screen: 'info/index' },
  '/challenges': { tab: 'rewards' },
  '/ot-rewards': { tab: 'rewards' },
  '/payment': { tab: 'account', screen: 'payment-and-gift-cards/index' },
  '/addresses': { tab: 'account', screen: 'addresses/index' },
  '/orders': { tab: 'account', screen: 'orders/index' },
  '/favorites': { tab: 'account', screen: 'favorites/index' },
  '/account-dietary-restrictions': { tab: 'account', screen: 'dietary-restrictions/index' },
};

/** Leads on from an address that has moved, and tells whether this is one. Nothing else stays open. */
export function usePermanentRedirects(): boolean {
  const pathname = usePathname();
  const isFocused = useIsFocused();
  const resetNavigation = useNavigationReset();
  const target = Object.hasOwn(permanentRedirects, pathname) ? permanentRedirects[pathname] : undefined;

  const redirect = useEffectEvent(({ tab, screen }: RedirectTarget) => {
    const tabRoute = { name: tab, ...(screen && { state: { routes: [{ name: screen }] } }) };
    resetNavigation({ index: 0, routes: [{ name: '(tabs)', state: { routes: [tabRoute] } }] });
  });

  useEffect(() => {
    if (!isFocused || !target) return;
    // The navigator around a screen that the app opens with takes orders only once all effects have run.
    const timer = setTimeout(() => redirect(target));
    return () => clearTimeout(timer);
  }, [isFocused, target]);

  return target !== undefined;
}
