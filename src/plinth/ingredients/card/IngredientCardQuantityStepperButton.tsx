/*
 * Draws the plus or minus button of a stepper, as high as it is wide.
 */
import { IconLink, type IconLinkProps } from '../../icons/IconLink';
import { useAutoFocusWeb } from '../useAutoFocusWeb';
import { type CardSize, useCardSize } from './useCardSize';

export type IngredientCardQuantityStepperButtonProps = Pick<
  IconLinkProps,
  'accessibilityLabel' | 'disabled' | 'ariaDisabled' | 'onPress'
> & {
  variation: 'increase' | 'decrease';
  palette?: 'spinach';
  size?: CardSize;
  /** Takes the keyboard's focus when it appears. */
  autoFocusWeb?: boolean;
};

export function IngredientCardQuantityStepperButton({
  variation,
  palette,
  size,
  autoFocusWeb = false,
  ...props
}: IngredientCardQuantityStepperButtonProps) {
  const { diameter, icon } = useCardSize(size);
  // The caller's props come first, so they can't replace the icon, colours or measures set here.
  // The palette "spinach" becomes "kale" on the link, and a missing one becomes "dark-kale".
  return (
    <IconLink
      {...props}
      {...useAutoFocusWeb(autoFocusWeb)}
      name={variation === 'increase' ? 'IconPlus2' : 'IconMinus2'}
      palette={palette === 'spinach' ? 'kale' : 'dark-kale'}
      iconSize={icon}
      width={diameter}
      height={diameter}
    />
  );
}
