import { type KeyboardEvent, useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';

import { getBrowserElement } from '@/device/platform/platform';

import { findControls } from '../focus/findControls';
import { BodyText } from '../text/texts';
import { COLORS } from '../theme/colors';
import { focusRing } from '../theme/focusRing';
import { RADIUS } from '../theme/radius';
import { SIZES } from '../theme/sizes';
import type { SkipLinkProps } from './SkipLink';

/** Moves the keyboard's focus past a long list. It is visible only while it has the focus, below its header. */
export function SkipLink({ target, children }: SkipLinkProps) {
  const [isFocused, setIsFocused] = useState(false);
  const skip = () => {
    const element = getBrowserElement(target.current);
    if (element) findControls(element).at(-1)?.focus();
  };
  const keyProps: object = {
    onKeyDown(event: KeyboardEvent) {
      if (event.key !== 'Enter') return;
      // Otherwise the same key press would also activate the control that gets the focus.
      event.preventDefault();
      skip();
    },
  };
  return (
    <Pressable
      {...keyProps}
      role="link"
      onFocus={() => setIsFocused(true)}
      onBlur={() => setIsFocused(false)}
      onPress={skip}
      style={[styles.link, focusRing, !isFocused && styles.hidden]}
    >
      <BodyText style={styles.text}>{children}</BodyText>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  link: {
    position: 'absolute',
    top: '100%',
    left: SIZES[4],
    zIndex: 1,
    marginTop: SIZES[1],
    paddingVertical: SIZES[3],
    paddingHorizontal: SIZES[4],
    borderRadius: RADIUS.medium,
    backgroundColor: COLORS.KALE,
  },
  hidden: { opacity: 0, pointerEvents: 'none' },
  text: { color: COLORS.CREAM },
});
