import type { AccessibilityState } from 'react-native';

type CurrentProps = { accessibilityState?: AccessibilityState; 'aria-current'?: boolean };

/** Marks that one of several buttons which stands for what is in view. */
export function getCurrentProps(isCurrent: boolean): CurrentProps {
  return { accessibilityState: { selected: isCurrent } };
}
