import { Linking } from 'react-native';

import { attempt } from '../attempt';

/** Opens the phone's own page about this app, where its owner gives and takes permissions. */
export async function openAppSettings(): Promise<void> {
  await attempt('Opening the settings', () => Linking.openSettings());
}
