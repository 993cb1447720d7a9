/** In a browser gestures work everywhere. */
export { View as GestureRoot } from 'react-native';
