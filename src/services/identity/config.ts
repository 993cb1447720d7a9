import { createURL } from 'expo-linking';

import { getAppVersion } from '@/common/settings/getAppVersion';

import { getProviderSettings } from './getProviderSettings';
import { ORDER_APP_VERSION_SEARCH_PARAM } from './ORDER_APP_VERSION_SEARCH_PARAM';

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
