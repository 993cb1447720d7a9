import { getCurrentUrl } from '@/device/links/getCurrentUrl';

import { useTelemetry } from './useTelemetry';

export function useTrackScreen() {
  const { track } = useTelemetry();
  return {
    trackScreen: (pageTitle: string) => track('app.page_view', { pageTitle, pageLocation: getCurrentUrl() }),
  };
}
