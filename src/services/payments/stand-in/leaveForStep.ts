import { AppState, Linking } from 'react-native';

/** Hands the guest over to a page outside the app; done when they are back. */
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
