/*
 * Gives a link its press, focus and current state but leaves the content to the caller. One
 * `Pressable` takes the ref and layout handler from `useBringIntoView`, and a press passes on
 * `targetId`.
 */
import type { ComponentProps, ReactNode } from 'react';
import { Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

import { focusRing } from '../theme/focusRing';
import { getCurrentProps } from './getCurrentProps';
import type { ScrollspyLinkProps } from './ScrollspyNavItem';
import { useBringIntoView } from './useBringIntoView';

/**
 * `style` can't be a function of the pressed state, because the component passes such a function
 * itself and puts the caller's style last in it, where it can override the dimming.
 */
export type ScrollspyNavItemPressableProps = Omit<
  ComponentProps<typeof Pressable>,
  keyof ScrollspyLinkProps | 'style' | 'children' | 'ref'
> &
  ScrollspyLinkProps & { style?: StyleProp<ViewStyle>; children?: ReactNode };

/** A link of the strip that its caller draws. */
export function ScrollspyNavItemPressable({
  targetId,
  isActive = false,
  navScrollViewRef,
  onPress,
  onLayout,
  style,
  ...props
}: ScrollspyNavItemPressableProps) {
  const { linkRef, bringIntoView } = useBringIntoView(isActive, navScrollViewRef);
  return (
    <Pressable
      ref={linkRef}
      role="button"
      {...getCurrentProps(isActive)}
      {...props}
      onPress={() => onPress?.(targetId)}
      onLayout={(event) => {
        // Runs at each layout, before the caller's own handler.
        bringIntoView();
        onLayout?.(event);
      }}
      style={({ pressed }) => [focusRing, pressed && styles.pressed, style]}
    />
  );
}

const styles = StyleSheet.create({ pressed: { opacity: 0.6 } });
