import { type DatadogRum, datadogRum, type RumInitConfiguration } from '@datadog/browser-rum';

import { hideSecrets } from '@/common/text/hideSecrets';
import { checkConsent, followConsent } from '@/services/consent/consent';

import type { DatadogConfiguration, DatadogOptions } from './datadog';

/** Starts the company's package for browsers. This file is only loaded where a key is set. */
export function openRum(
  { applicationId = '', clientToken = '', serviceName, env, version, site }: DatadogConfiguration,
  { firstPartyHosts, sessionSampleRate, resourceTraceSampleRate }: DatadogOptions,
): DatadogRum {
  const getConsent = () => (checkConsent('measurement') ? 'granted' : 'not-granted');
  datadogRum.init({
    trackingConsent: getConsent(),
    applicationId,
    clientToken,
    service: serviceName,
    env,
    version,
    site: site as RumInitConfiguration['site'],
    sessionSampleRate,
    traceSampleRate: resourceTraceSampleRate,
    allowedTracingUrls: firstPartyHosts && [...firstPartyHosts],
    defaultPrivacyLevel: 'mask-user-input',
    trackViewsManually: true,
    trackUserInteractions: false,
    telemetrySampleRate: 0,
    // The package also reports what it notices by itself, such as the addresses of pages and requests.
    beforeSend(event, about) {
      Object.assign(event, hideSecrets(event));
      // The package lets nothing change the causes of an error: it is reported anew, with the clean ones beside it.
      if (event.type === 'error' && event.error.causes && 'error' in about && about.error instanceof Error) {
        const { name, message, stack } = about.error;
        const context = { ...event.context, causes: event.error.causes };
        datadogRum.addError(Object.assign(new Error(message), { name, stack }), context);
        return false;
      }
      // The search for addresses carries what a guest types.
      if (event.type === 'resource') event.resource.url = event.resource.url.replace(/\?.*/, '');
      return true;
    },
  });
  followConsent(() => datadogRum.setTrackingConsent(getConsent()));
  return datadogRum;
}
