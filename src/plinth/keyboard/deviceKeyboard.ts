import { Dimensions, Keyboard, Platform } from 'react-native';

/** Of the open on-screen keyboard, in px; 0 while there is none. */
export function getKeyboardHeight(): number {
  const { height = 0, screenY = 0 } = Keyboard.metrics() ?? {};
  // Android's own number leaves out the system's bar below the keys, where the app's window goes on.
  return Platform.OS === 'android' && height > 0 ? Math.max(height, Dimensions.get('window').height - screenY) : height;
}

/** Where on the screen the open keyboard begins. */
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
