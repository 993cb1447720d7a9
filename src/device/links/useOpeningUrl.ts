/** The link through which the app was opened, or the latest that has arrived since. Null when there is none. */
export { useLinkingURL as useOpeningUrl } from 'expo-linking';
