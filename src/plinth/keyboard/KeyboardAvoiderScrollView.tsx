import { type ComponentProps, type ComponentType, useImperativeHandle, useLayoutEffect, useRef } from 'react';
import { type ScrollView, type ScrollViewInstance, StyleSheet } from 'react-native';

import { useKeyboardAvoiderContext, useKeyboardListener } from './keyboardAvoider';

type ScrollViewProps = ComponentProps<typeof ScrollView>;

export type KeyboardAvoiderScrollViewProps = Omit<ScrollViewProps, 'onScroll' | 'scrollEventThrottle'> & {
  /** The scroll view to draw, such as one that moves a header. */
  ExistingScrollView: ComponentType<ScrollViewProps>;
};

function getBottomPadding(style: ScrollViewProps['contentContainerStyle']): number {
  const { padding, paddingVertical = padding, paddingBottom = paddingVertical } = StyleSheet.flatten(style) ?? {};
  return typeof paddingBottom === 'number' ? paddingBottom : 0;
}

/**
 * A page's scroll view, with space for the on-screen keyboard below its content. It uses `onScroll` itself. To follow
 * the offset, pass an animated `ref` and read it with Reanimated's `useScrollOffset`.
 */
export function KeyboardAvoiderScrollView({
  ExistingScrollView,
  contentContainerStyle,
  ref,
  ...props
}: KeyboardAvoiderScrollViewProps) {
  const scrollView = useRef<ScrollViewInstance>(null);
  const { registerScrollView, setScrollPosition } = useKeyboardAvoiderContext();
  const { isKeyboardOpen, openKeyboardHeight } = useKeyboardListener();

  useImperativeHandle(ref, () => scrollView.current as ScrollViewInstance);
  useLayoutEffect(() => {
    if (scrollView.current) registerScrollView(scrollView);
  }, [registerScrollView]);

  return (
    <ExistingScrollView
      {...props}
      ref={scrollView}
      contentContainerStyle={[
        contentContainerStyle,
        isKeyboardOpen && { paddingBottom: openKeyboardHeight + getBottomPadding(contentContainerStyle) },
      ]}
      onScroll={setScrollPosition}
      scrollEventThrottle={16}
    />
  );
}
