export { KeyboardAvoiderScrollView, type KeyboardAvoiderScrollViewProps } from './KeyboardAvoiderScrollView';
export {
  KeyboardAvoiderProvider,
  useKeyboardAvoiderContext,
  useKeyboardAvoiderPadding,
  useKeyboardAvoiderScroll,
  useKeyboardListener,
} from './keyboardAvoider';
