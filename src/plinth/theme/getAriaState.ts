import type { AccessibilityState } from 'react-native';

/** The same state in the properties that both the phone and the browser read; a browser ignores the record. */
export function getAriaState({ busy, checked, disabled, expanded, selected }: AccessibilityState = {}) {
  return {
    'aria-busy': busy,
    'aria-checked': checked,
    'aria-disabled': disabled,
    'aria-expanded': expanded,
    'aria-selected': selected,
  };
}
