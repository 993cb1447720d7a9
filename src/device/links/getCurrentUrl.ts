import { getLinkingURL } from 'expo-linking';

/** The page's address in a browser. On a phone, the link that last opened the app, if any. */
export function getCurrentUrl(): string {
  return getLinkingURL() ?? '';
}
