import { AccessibilityInfo, type HostInstance, type ScrollViewInstance } from 'react-native';

/** Above a field that was scrolled to, in px: what stands over it is seen too. */
const ROOM_ABOVE = 80;

/** Brings a control that holds no text into view, and the screen reader to it. */
export function showField(field: HostInstance, scrollView: ScrollViewInstance | null): void {
  const content = scrollView?.getInnerViewRef();
  if (content) {
    field.measureLayout(content, (_left, top) => scrollView?.scrollTo({ y: Math.max(0, top - ROOM_ABOVE) }));
  }
  AccessibilityInfo.sendAccessibilityEvent(field, 'focus');
}
