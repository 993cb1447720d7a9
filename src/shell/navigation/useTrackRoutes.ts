import { useEffect, useRef } from 'react';
import { AppState } from 'react-native';

import { hideSecrets } from '@/common/text/hideSecrets';
import { getCurrentUrl } from '@/device/links/getCurrentUrl';
import { useTelemetry } from '@/domain/telemetry/telemetry';
import { useSnapPixel } from '@/services/advertising/snapPixel';
import { datadog } from '@/services/monitoring/datadog';

import { useRouteObserver } from './useRouteObserver';

/** The address of a new screen. The browser takes it over a moment later, so it may have to be built from the path. */
function getPageLocation(pathname: string): string {
  const url = getCurrentUrl();
  const isLate = url.startsWith('http') && new URL(url).pathname !== pathname;
  return isLate ? new URL(pathname, url).href : url;
}

/** Reports every screen that is opened. The monitoring's view of it pauses while the app is in the background. */
export function useTrackRoutes(): void {
  const { track } = useTelemetry();
  const { trackPageView } = useSnapPixel();
  const lastPath = useRef<string>(undefined);

  useRouteObserver(({ pathname }) => {
    const path = hideSecrets(pathname);
    track('app.page_view', { pageTitle: path, pageLocation: getPageLocation(pathname) });
    trackPageView({ description: path });
    datadog.startView(path, path);
    lastPath.current = path;
  });

  useEffect(() => {
    const stopView = () => void (lastPath.current && datadog.stopView(lastPath.current));
    const subscription = AppState.addEventListener('change', (state) => {
      if (state === 'background') stopView();
      if (state === 'active' && lastPath.current) datadog.startView(lastPath.current, lastPath.current);
    });
    return () => {
      subscription.remove();
      stopView();
    };
  }, []);
}
