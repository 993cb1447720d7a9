import { BackHandler } from 'react-native';

/** Asks the handler first when somebody presses the phone's back button; true keeps the press from going on. */
export function handleHardwareBackButtonPress(handler: () => boolean): () => void {
  const subscription = BackHandler.addEventListener('hardwareBackPress', handler);
  return () => subscription.remove();
}
