import { useEffect, useEffectEvent } from 'react';

import { hideSecrets } from '@/common/text/hideSecrets';
import { followLinks } from '@/device/links/followLinks';
import { useTelemetry } from '@/domain/telemetry/telemetry';
import { useBraze } from '@/services/messaging/BrazeProvider';

/** Reports each link that opens the app. The router opens the link's screen. */
export function useBrazeGenericDeepLinkingEvent(): void {
  const { track } = useTelemetry();
  const { logCustomEvent } = useBraze();

  const report = useEffectEvent((address: string) => {
    const url = hideSecrets(address);
    track('app.deep_link.opened', { url });
    logCustomEvent('deep_link_opened', { url });
  });

  useEffect(() => followLinks((url) => report(url)), []);
}
