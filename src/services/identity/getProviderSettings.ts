import { type EnvVars, getEnvVars } from '@/common/settings/getEnvVars';

import { getSandboxUrl } from '@/services/outside/getSandboxUrl';

type ProviderSettings = EnvVars & { tenantOrigin: string };

/** Where people sign in. For a build that names no identity provider the sandbox plays it. */
export function getProviderSettings(): ProviderSettings {
  const settings = getEnvVars();
  if (Object.keys(settings).some((name) => name.startsWith('AZURE_AD_'))) {
    return { ...settings, tenantOrigin: `https://${settings.AZURE_AD_TENANT_HOST}` };
  }
  const { host, origin } = getSandboxUrl('/');
  return {
    tenantOrigin: origin,
    AZURE_AD_TENANT_HOST: host,
    AZURE_AD_TENANT_ID: 'identity',
    AZURE_AD_POLICY_NAME: 'sign-in',
    AZURE_AD_ORDER_APP_CLIENT_ID: 'order-app',
    AZURE_AD_API_APP_SCOPE_URL: `${origin}/graphql`,
    AZURE_AD_EMBEDDED_AUTH_URL: `${origin}/identity/embedded`,
    AZURE_AD_EMBEDDED_AUTH_LOGOUT_URL: `${origin}/identity/embedded/logout`,
  };
}
