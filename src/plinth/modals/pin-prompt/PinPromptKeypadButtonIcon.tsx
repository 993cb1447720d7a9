/*
 * Draws an icon for a key, in a color from the table that labels also use. It is dark unless the
 * caller asks for light, as darker keys need.
 */
import type { IconName } from '../../icons/allIcons';
import { Icon } from '../../icons/Icon';
import { SIZES } from '../../theme/sizes';
import { type KeyPalette, keyColors } from './keyColors';

export type PinPromptKeypadButtonIconProps = { name: IconName; palette?: KeyPalette };

export function PinPromptKeypadButtonIcon({ name, palette = 'dark' }: PinPromptKeypadButtonIconProps) {
  return (
    <Icon
      testID="pin-prompt-keypad-button-icon"
      name={name}
      color={keyColors[palette]}
      width={SIZES[10]}
      height={SIZES[10]}
    />
  );
}
