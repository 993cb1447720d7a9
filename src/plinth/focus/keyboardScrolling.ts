import { webOnlyProps } from '@/device/platform/platform';

/** For scrolling content with nothing to press: a keyboard can scroll it only when it takes the focus itself. */
export const keyboardScrolling = webOnlyProps({ tabIndex: 0 });
