import { Keyboard } from 'react-native';

/** Of the open on-screen keyboard, in px; 0 while there is none. */
export function getKeyboardHeight(): number {
  return Keyboard.metrics()?.height ?? 0;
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
