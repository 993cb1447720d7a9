import { Linking } from 'react-native';

/** Hands an address to the app that opens its kind; rejects when there is none. */
export async function launchUrl(url: string): Promise<void> {
  await Linking.openURL(url);
}
