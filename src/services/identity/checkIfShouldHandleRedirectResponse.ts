import { getLinkingURL } from 'expo-linking';

import { isProviderResponse } from './isProviderResponse';

/** Whether the identity provider's response has opened the app, because the phone had ended it meanwhile. */
export function checkIfShouldHandleRedirectResponse(): boolean {
  return isProviderResponse(getLinkingURL() ?? '');
}
