/** A window of its own needs one, or gestures don't work in it. */
export { GestureHandlerRootView as GestureRoot } from 'react-native-gesture-handler';
