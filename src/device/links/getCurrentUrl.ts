import { getLinkingURL } from 'expo-linking';

/** The address of the page; a phone has none but the link through which the app was last opened, if any. */
export function getCurrentUrl(): string {
  return getLinkingURL() ?? '';
}
