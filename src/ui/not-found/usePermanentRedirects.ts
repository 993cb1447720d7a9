import { useIsFocused, usePathname } from 'expo-router';
import { useEffect, useEffectEvent } from 'react';

import { useNavigationReset } from '@/domain/navigation/useNavigationReset';

import { permanentRedirects, type RedirectTarget } from './permanentRedirects';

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
