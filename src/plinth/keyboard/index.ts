export { KeyboardAvoiderScrollView, type KeyboardAvoiderScrollViewProps } from './KeyboardAvoiderScrollView';
export {
  KeyboardAvoiderProvider,
  useAndroidKeyboardHeight,
  useKeyboardAvoiderContext,
  useKeyboardAvoiderPadding,
  useKeyboardAvoiderScroll,
  useKeyboardListener,
} from './keyboardAvoider';
