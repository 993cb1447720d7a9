/** In a browser, gestures work without a root view. */
export { View as GestureRoot } from 'react-native';
