/*
 * Draws one link of the strip as a button inside a measuring wrapper. The wrapper carries the ref
 * and the layout handler that `useBringIntoView` works with, while the button inside carries the
 * look, the current mark and the press, which hands `targetId` to the caller.
 */
import { type LayoutChangeEvent, StyleSheet, Text, View } from 'react-native';

import { Button, type ButtonProps } from '../buttons/Button';
import { SIZES } from '../theme/sizes';
import { getCurrentProps } from './getCurrentProps';
import { type NavScrollViewRef, useBringIntoView } from './useBringIntoView';

export type ScrollspyLinkProps = {
  /** The section that the link leads to. */
  targetId: string;
  isActive?: boolean;
  /** The strip, which keeps the active link in view. */
  navScrollViewRef?: NavScrollViewRef;
  onPress?: (targetId: string) => void;
  onLayout?: (event: LayoutChangeEvent) => void;
};

/**
 * The link's props replace button props of the same name, so `onPress` receives the section's id
 * here.
 */
export type ScrollspyNavItemProps = Omit<ButtonProps, keyof ScrollspyLinkProps> & ScrollspyLinkProps;

/** A link of the strip, drawn as a button. */
export function ScrollspyNavItem({
  targetId,
  isActive = false,
  navScrollViewRef,
  onPress,
  onLayout,
  children,
  ...props
}: ScrollspyNavItemProps) {
  const { linkRef, bringIntoView } = useBringIntoView(isActive, navScrollViewRef);
  // Caller's props come after the size, palette and current mark and can replace them, but
  // `onPress` and `style` come later and stay fixed.
  return (
    <View
      ref={linkRef}
      onLayout={(event) => {
        bringIntoView();
        onLayout?.(event);
      }}
    >
      <Button
        size="large"
        palette={isActive ? 'primary' : 'secondary'}
        {...getCurrentProps(isActive)}
        {...props}
        onPress={() => onPress?.(targetId)}
        style={styles.button}
      >
        <Text maxFontSizeMultiplier={1.3}>{children}</Text>
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({ button: { height: SIZES[8], paddingHorizontal: SIZES[3], borderWidth: 0 } });
