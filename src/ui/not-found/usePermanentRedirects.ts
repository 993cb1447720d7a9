import { useIsFocused, usePathname } from 'expo-router';
import { useEffect, useEffectEvent } from 'react';

import { useNavigationReset } from '@/domain/navigation/navigationReset';

/** The route names of a tab and of the screen in it. `screen` is missing for the tab's first one. */
type RedirectTarget = { tab: string; screen?: string };

/** Addresses of the old website. They still exist in emails, search engines and bookmarks. */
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

/** Redirects an old address, and tells whether this is one. All other screens close. */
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
    // When the app starts on this screen, its navigator accepts commands only after all effects have run.
    const timer = setTimeout(() => redirect(target));
    return () => clearTimeout(timer);
  }, [isFocused, target]);

  return target !== undefined;
}
