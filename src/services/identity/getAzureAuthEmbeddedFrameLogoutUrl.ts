import { getFrameUrl } from './getFrameUrl';

/** The page that ends the provider's session of the embedded flow, for a frame that nobody sees. */
export function getAzureAuthEmbeddedFrameLogoutUrl(): string {
  return getFrameUrl('AZURE_AD_EMBEDDED_AUTH_LOGOUT_URL');
}
