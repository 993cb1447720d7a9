import type { AccessibilityState } from 'react-native';

type CurrentProps = { accessibilityState?: AccessibilityState; 'aria-current'?: boolean };

/** Marks the button for the item that is in view. */
export function getCurrentProps(isCurrent: boolean): CurrentProps {
  return { accessibilityState: { selected: isCurrent } };
}
