/** Gestures in a separate window work only with their own root view. */
export { GestureHandlerRootView as GestureRoot } from 'react-native-gesture-handler';
