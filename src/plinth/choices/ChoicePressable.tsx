import type { ComponentProps, KeyboardEvent } from 'react';
import { Pressable } from 'react-native';

import { webOnlyProps } from '@/device/platform/webOnlyProps';

import { getAriaState } from '../theme/getAriaState';

export type ChoicePressableProps = ComponentProps<typeof Pressable> & { checked?: boolean };

function pressBySpace(event: KeyboardEvent<HTMLElement>) {
  if (event.key !== ' ') return;
  event.preventDefault();
  if (!event.repeat) event.currentTarget.click();
}

/** A pressable that is on or off. In a browser the space bar works it: there it presses nothing but buttons by itself. */
export function ChoicePressable({ checked, disabled, ...props }: ChoicePressableProps) {
  const isButton = (props.role ?? props.accessibilityRole) === 'button';
  return (
    <Pressable
      disabled={disabled}
      {...getAriaState({ checked, disabled: disabled ?? false })}
      {...(!isButton && webOnlyProps({ onKeyDown: pressBySpace }))}
      {...props}
    />
  );
}
