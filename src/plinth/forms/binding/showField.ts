import { AccessibilityInfo, type HostInstance, type ScrollViewInstance } from 'react-native';

/** In px: after scrolling to a field, this space above it is also visible, so that its label is. */
const ROOM_ABOVE = 80;

/** Scrolls to a control without a text input, and moves the screen reader there. */
export function showField(field: HostInstance, scrollView: ScrollViewInstance | null): void {
  const content = scrollView?.getInnerViewRef();
  if (content) {
    field.measureLayout(content, (_left, top) => scrollView?.scrollTo({ y: Math.max(0, top - ROOM_ABOVE) }));
  }
  AccessibilityInfo.sendAccessibilityEvent(field, 'focus');
}
