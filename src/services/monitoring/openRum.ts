import { type DatadogRum, datadogRum, type RumInitConfiguration } from '@datadog/browser-rum';

import { hideSecretsIn } from '@/common/text/hideSecrets';

import type { DatadogConfiguration, DatadogOptions } from './datadog';

/** Starts the company's package for browsers. This file is only loaded where a key is set. */
export function openRum(
  { applicationId = '', clientToken = '', serviceName, env, version, site }: DatadogConfiguration,
  { firstPartyHosts, sessionSampleRate, resourceTraceSampleRate }: DatadogOptions,
): DatadogRum {
  datadogRum.init({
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
    beforeSend(event) {
      Object.assign(event, hideSecretsIn(event));
      // The search for addresses carries what a guest types.
      if (event.type === 'resource') event.resource.url = event.resource.url.replace(/\?.*/, '');
      return true;
    },
  });
  return datadogRum;
}
