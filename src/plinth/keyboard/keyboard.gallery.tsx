/*
 * Draws a page of twelve text fields in a scroll view 500 px high, below a bar that follows the
 * scrolling. One animated ref links the two: the scroll view fills it, `useScrollOffset` reads the
 * offset from it, and the bar's style uses that offset as its width.
 */
import { View } from 'react-native';
import Animated, { useAnimatedRef, useAnimatedStyle, useScrollOffset } from 'react-native-reanimated';
import type { ScrollViewInstance } from 'react-native';

import { TextField } from '../fields/TextField';
import { KeyboardAvoiderProvider } from './KeyboardAvoiderProvider';
import { KeyboardAvoiderScrollView } from './KeyboardAvoiderScrollView';

export const title = 'Keyboard';

export default function KeyboardGallery() {
  const ref = useAnimatedRef<ScrollViewInstance>();
  const offset = useScrollOffset(ref);
  // At an offset of 150 the bar is 150 px wide, and at the top of the page it has no width.
  const style = useAnimatedStyle(() => ({ width: offset.get(), height: 10, backgroundColor: 'red' }));
  return (
    <KeyboardAvoiderProvider>
      <Animated.View testID="bar" style={style} />
      <View style={{ height: 500 }}>
        <KeyboardAvoiderScrollView ref={ref} testID="page" ExistingScrollView={Animated.ScrollView}>
          {Array.from({ length: 12 }, (_, i) => (
            <TextField key={String(i)} label={`Field ${i}`} notice="Helps the courier" />
          ))}
        </KeyboardAvoiderScrollView>
      </View>
    </KeyboardAvoiderProvider>
  );
}
