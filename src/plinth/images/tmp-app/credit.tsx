/*
 * Fills a scroll view with sixty rows, so that its header title can be seen while scrolling. Each
 * scroll event copies the offset and the view to the globals lastY and sv, which are unset before
 * the first one.
 */
import { useRef } from 'react';
import type { ScrollViewInstance } from 'react-native';
import { ScrollViewWithHeaderTitle } from '../../headers/ScrollViewWithHeaderTitle';
import { BodyText } from '../../text/BodyText';
import { TitleText } from '../../text/TitleText';
export default function Credit() {
  const ref = useRef<ScrollViewInstance>(null);
  return (
    <ScrollViewWithHeaderTitle ref={ref} style={{ backgroundColor: '#f8f7f0' }} onScroll={(e) => { (globalThis as any).lastY = e.nativeEvent.contentOffset.y; (globalThis as any).sv = ref.current; }} scrollEventThrottle={16} contentContainerStyle={{ padding: 16, gap: 12 }}>
      <TitleText size={4}>Available credit</TitleText>
      {Array.from({ length: 60 }, (_, i) => <BodyText key={i}>Credit {i}</BodyText>)}
    </ScrollViewWithHeaderTitle>
  );
}
