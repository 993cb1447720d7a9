/*
 * Lays out two icon buttons with content between them and passes their presses on to the caller.
 * It holds no count and knows no limits: the caller says through `disabled` when an end is
 * reached. Before they reach the icons, both buttons go through `keepFocus`, which swaps real
 * disabling for an announced one.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { webOnlyStyles } from '@/device/platform/platform';

import { IconLink, type IconLinkProps } from '../icons/IconLink';
import { BodyText } from '../text/texts';
import { COLORS } from '../theme/colors';
import { SIZES } from '../theme/sizes';

type StepperButton = Pick<IconLinkProps, 'name' | 'accessibilityLabel' | 'disabled' | 'testID' | 'onPress'>;

type StepperRowProps = {
  left: StepperButton;
  right: StepperButton;
  /** The quantity, or what replaces it. */
  children: ReactNode;
};

/** Buttons for less and more with the quantity between them, for a dark background. */
export function StepperRow({ left, right, children }: StepperRowProps) {
  // Pass a count as a string. A number would miss the `typeof` check and land in the row without
  // the text element, its style and its live announcement.
  return (
    <View style={[styles.row, withoutSelection]}>
      <IconLink
        {...keepFocus(left)}
        palette="dark"
        iconSize={18}
        width={SIZES[10]}
        style={[styles.button, styles.left]}
      />
      {typeof children === 'string' ? (
        <BodyText size={3} maxFontSizeMultiplier={1.2} aria-live="polite" style={styles.count}>
          {children}
        </BodyText>
      ) : (
        children
      )}
      <IconLink
        {...keepFocus(right)}
        palette="dark"
        iconSize={18}
        width={SIZES[10]}
        style={[styles.button, styles.right]}
      />
    </View>
  );
}

/** A browser takes the focus from a disabled button. After reaching the end, the keyboard couldn't go back. */
function keepFocus({ disabled = false, onPress, ...button }: StepperButton): IconLinkProps {
  // `disabled` itself isn't passed on, so the button stays focusable. Dropping `onPress` is what
  // makes a press do nothing.
  return { ...button, ariaDisabled: disabled, onPress: disabled ? undefined : onPress };
}

const withoutSelection = webOnlyStyles({ userSelect: 'none', cursor: 'default' });

/**
 * The larger padding is on the outer side of each button, which moves both icons a little towards
 * the count.
 */
const styles = StyleSheet.create({
  row: { flexGrow: 1, flexDirection: 'row', justifyContent: 'space-between', zIndex: 100 },
  button: { borderRadius: 0 },
  left: { paddingLeft: SIZES[2], paddingRight: SIZES[1] },
  right: { paddingLeft: SIZES[1], paddingRight: SIZES[2] },
  count: { alignSelf: 'center', color: COLORS.OATMEAL },
});
