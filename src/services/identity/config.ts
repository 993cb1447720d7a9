import { createURL } from 'expo-linking';

import { getAppVersion } from '@/common/settings/environment';
import { type EnvVars, getEnvVars } from '@/common/settings/getEnvVars';
import { getSandboxUrl } from '@/services/outside/requests';

/** The parameter that tells the identity provider's pages the app's version. */
export const ORDER_APP_VERSION_SEARCH_PARAM = 'orderAppVersion';

const {
  tenantOrigin,
  AZURE_AD_TENANT_HOST: tenantHost = '',
  AZURE_AD_TENANT_ID: tenantId = '',
  AZURE_AD_POLICY_NAME: policyName = '',
  AZURE_AD_ORDER_APP_CLIENT_ID: clientId = '',
  AZURE_AD_API_APP_SCOPE_URL: apiScope = '',
} = getProviderSettings();

const authority = `${tenantOrigin}/${tenantId}/${policyName}`;

/** How the app is known to the identity provider, and under which keys it stores the provider's tokens. */
export const config = {
  clientId,
  tenantHost,
  tenantId,
  policyName,
  authority,
  redirectUri: createURL('join-or-sign-in'),
  logoutRedirectUri: createURL('account/menu'),
  discovery: {
    authorizationEndpoint: `${authority}/oauth2/v2.0/authorize`,
    tokenEndpoint: `${authority}/oauth2/v2.0/token`,
    endSessionEndpoint: `${authority}/oauth2/v2.0/logout`,
    userInfoEndpoint: `${authority}/openid/v2.0/userinfo`,
  },
  scopes: {
    apiLoginRequest: {
      // Without "offline_access" the provider gives no refresh token.
      scopes: ['openid', 'offline_access', apiScope],
      extraQueryParameters: { [ORDER_APP_VERSION_SEARCH_PARAM]: getAppVersion() },
    },
  },
  cacheLocation: 'localStorage',
  embeddedFlowRefreshTokenStorageKey: 'AD_EMBEDDED_FLOW_REFRESH_TOKEN',
  hybridFlowRefreshTokenStorageKey: 'AD_HYBRID_FLOW_REFRESH_TOKEN',
  hybridFlowAccessTokenStorageKey: 'AD_HYBRID_FLOW_ACCESS_TOKEN',
  hybridFlowHasActiveAccountStorageKey: 'AD_HYBRID_FLOW_HAS_ACTIVE_ACCOUNT',
} as const;

type ProviderSettings = EnvVars & { tenantOrigin: string };

/** The identity provider's settings. When a build has none, the sandbox plays the provider. */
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
