import { ELEVATIONS } from '../theme/elevations';
import { Button, type ButtonProps } from './Button';

export const BUTTON_SEARCH_DEFAULT_TEXT = 'Search area';
export const BUTTON_SEARCH_DEFAULT_A11Y_LABEL = 'Search area';
export const BUTTON_SEARCH_DEFAULT_A11Y_HINT = 'Searches for location in selected map area';

/** The button that floats on a map which the guest has moved away from the searched area. */
export function ButtonSearch({
  children = BUTTON_SEARCH_DEFAULT_TEXT,
  accessibilityLabel = BUTTON_SEARCH_DEFAULT_A11Y_LABEL,
  accessibilityHint = BUTTON_SEARCH_DEFAULT_A11Y_HINT,
  style,
  ...props
}: ButtonProps) {
  return (
    <Button
      palette="light"
      {...props}
      accessibilityLabel={accessibilityLabel}
      accessibilityHint={accessibilityHint}
      style={[ELEVATIONS[4], { minWidth: 122 }, style]}
    >
      {children}
    </Button>
  );
}
