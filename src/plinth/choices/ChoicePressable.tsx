/*
 * Wraps a Pressable and adds the accessibility state; props are spread last, so a caller's own
 * values replace it.
 */
import type { ComponentProps } from 'react';
import { Pressable } from 'react-native';

import { spaceKeyProps } from '../theme/keyProps';
import { getAriaState } from '../theme/pressables';

export type ChoicePressableProps = ComponentProps<typeof Pressable> & { checked?: boolean };

/** A pressable that is on or off. */
export function ChoicePressable({ checked, disabled, ...props }: ChoicePressableProps) {
  // role wins over accessibilityRole; only a non-button gets spaceKeyProps.
  const isButton = (props.role ?? props.accessibilityRole) === 'button';
  return (
    <Pressable
      disabled={disabled}
      {...getAriaState({ checked, disabled: disabled ?? false })}
      {...(!isButton && spaceKeyProps)}
      {...props}
    />
  );
}
