import { useNavigation } from 'expo-router';
import { type ComponentProps, useImperativeHandle, useLayoutEffect } from 'react';
import { type ScrollView, type ScrollViewInstance, StyleSheet, View } from 'react-native';
import Animated, { interpolate, useAnimatedRef, useAnimatedStyle, useScrollOffset } from 'react-native-reanimated';

import { COLORS } from '../theme/colors';
import { HeaderTitle, type HeaderTitleProps } from './HeaderTitle';

export type ScrollViewWithHeaderTitleProps = ComponentProps<typeof ScrollView>;

/** The scroll positions in px between which the page's own heading disappears below the header. */
const HEADING_LEAVES = [24, 64];

/** Shows the screen's `title` in the navigation header once the content has scrolled under it. */
export function ScrollViewWithHeaderTitle({ ref, style, ...props }: ScrollViewWithHeaderTitleProps) {
  const navigation = useNavigation();
  const scrollView = useAnimatedRef<ScrollViewInstance>();
  const scrollOffsetSV = useScrollOffset(scrollView);
  const titleStyle = useAnimatedStyle(() => ({
    opacity: interpolate(scrollOffsetSV.get(), HEADING_LEAVES, [0, 1], 'clamp'),
  }));
  const shadowStyle = useAnimatedStyle(() => ({ opacity: interpolate(scrollOffsetSV.get(), [0, 8], [0, 1], 'clamp') }));

  useImperativeHandle(ref, () => scrollView.current as ScrollViewInstance);

  useLayoutEffect(() => {
    navigation.setOptions({
      headerTitle: (title: HeaderTitleProps) => (
        // Screen readers already read the heading in the content.
        <Animated.View aria-hidden style={titleStyle}>
          <HeaderTitle {...title} />
        </Animated.View>
      ),
    });
  }, [navigation, titleStyle]);

  return (
    <View style={[styles.frame, style]}>
      <Animated.ScrollView ref={scrollView} {...props} />
      <HeaderShadow style={shadowStyle} />
    </View>
  );
}

/** The line between a navigation header and the content below. `style` controls its opacity. */
export function HeaderShadow({ style }: Pick<ComponentProps<typeof Animated.View>, 'style'>) {
  return <Animated.View style={[styles.line, style]} />;
}

const styles = StyleSheet.create({
  frame: { flexGrow: 1, flexShrink: 1 },
  line: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    borderBottomWidth: 1,
    borderBottomColor: COLORS.GRAY,
    opacity: 0,
    pointerEvents: 'none',
  },
});
