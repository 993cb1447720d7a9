export { KeyboardAvoiderProvider } from './KeyboardAvoiderProvider';
export { KeyboardAvoiderScrollView, type KeyboardAvoiderScrollViewProps } from './KeyboardAvoiderScrollView';
export { useKeyboardAvoiderContext } from './useKeyboardAvoiderContext';
export { useKeyboardAvoiderPadding } from './useKeyboardAvoiderPadding';
export { useKeyboardAvoiderScroll } from './useKeyboardAvoiderScroll';
export { useKeyboardListener } from './useKeyboardListener';
