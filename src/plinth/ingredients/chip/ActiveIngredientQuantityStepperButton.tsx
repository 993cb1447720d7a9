/*
 * A plus or minus button for the stepper, with a fixed look and optional focus on appearing.
 */
import { IconLink, type IconLinkProps } from '../../icons/IconLink';
import { SIZES } from '../../theme/sizes';
import { useAutoFocusWeb } from '../useAutoFocusWeb';

export type ActiveIngredientQuantityStepperButtonProps = Pick<IconLinkProps, 'accessibilityLabel' | 'onPress'> & {
  name: 'IconMinus2' | 'IconPlus2';
  /** Takes the keyboard's focus when it appears. */
  autoFocusWeb?: boolean;
};

export function ActiveIngredientQuantityStepperButton({
  autoFocusWeb = false,
  ...props
}: ActiveIngredientQuantityStepperButtonProps) {
  // The palette and size come after both spreads, so neither the props nor the focus hook can
  // change them.
  return <IconLink {...props} {...useAutoFocusWeb(autoFocusWeb)} palette="dark" width={SIZES[11]} height={SIZES[11]} />;
}
