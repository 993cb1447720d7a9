import { BackHandler } from 'react-native';

/** Calls the handler when the guest presses the phone's back button. With true, the phone does nothing more. */
export function handleHardwareBackButtonPress(handler: () => boolean): () => void {
  const subscription = BackHandler.addEventListener('hardwareBackPress', handler);
  return () => subscription.remove();
}
