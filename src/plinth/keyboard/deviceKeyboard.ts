import { Dimensions, Keyboard, Platform } from 'react-native';

/** The height of the open on-screen keyboard in px; 0 when it is closed. */
export function getKeyboardHeight(): number {
  const { height = 0, screenY = 0 } = Keyboard.metrics() ?? {};
  // Android's height leaves out the system's bar below the keys, but the app's window includes it.
  return Platform.OS === 'android' && height > 0 ? Math.max(height, Dimensions.get('window').height - screenY) : height;
}

/** The screen position at which the open keyboard begins. */
export function getKeyboardTop(): number {
  return Keyboard.metrics()?.screenY ?? Number.POSITIVE_INFINITY;
}

export function subscribeToKeyboard(onChange: () => void): () => void {
  const subscriptions = [
    Keyboard.addListener('keyboardDidShow', onChange),
    Keyboard.addListener('keyboardDidHide', onChange),
  ];
  return () => {
    for (const subscription of subscriptions) subscription.remove();
  };
}
