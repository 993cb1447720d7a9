/*
 * Draws a pressable icon whose action and accessibility texts all come from the caller. A missing
 * icon leaves an empty view inside the pressable, so the caller should set show to false in that
 * case. The drawn height matches the icon's 24 px.
 */
import { View } from 'react-native';

import type { IconName } from '../icons/allIcons';
import { Icon } from '../icons/Icon';
import { FadeView } from '../images/FadeView';
import { ctaWrapper } from './ctaWrapper';
import { TextFieldControl } from './TextFieldControl';

export type TextFieldIconProps = {
  show: boolean;
  icon?: IconName;
  accessibilityLabel: string;
  accessibilityHint?: string;
  onPress?: () => void;
};

/** A control that means something to the field's caller alone. */
export function TextFieldIcon({ show, icon, ...props }: TextFieldIconProps) {
  return (
    <FadeView show={show} style={ctaWrapper}>
      <TextFieldControl drawnHeight={24} {...props}>
        <View testID="text-field-icon-option">{icon && <Icon name={icon} width={24} height={24} />}</View>
      </TextFieldControl>
    </FadeView>
  );
}
