import { getFrameUrl } from './getFrameUrl';

/** The sign-in page that the embedded flow shows in a web frame. */
export function getAzureAuthEmbeddedFrameUrl(): string {
  return getFrameUrl('AZURE_AD_EMBEDDED_AUTH_URL');
}
