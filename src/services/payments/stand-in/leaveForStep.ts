import { AppState, Linking } from 'react-native';

/** Opens a page outside the app. Resolves when the guest is back. */
export async function leaveForStep(url: string): Promise<void> {
  const isBack = new Promise<void>((resolve) => {
    const subscription = AppState.addEventListener('change', (state) => {
      if (state !== 'active') return;
      subscription.remove();
      resolve();
    });
  });
  await Linking.openURL(url);
  await isBack;
}
