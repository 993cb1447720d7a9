/*
 * Draws the text button that shows or hides a password, without keeping that state itself. The
 * parent passes showPassword in and changes it when onPress runs. The text names the coming
 * action, so a visible password gives the hide label, and the whole control is removed when show
 * is false.
 */
import { View } from 'react-native';

import { ctaWrapper } from './ctaWrapper';
import { TextFieldControl } from './TextFieldControl';
import { TextFieldCtaTextContent } from './TextFieldCtaTextContent';

export type TextFieldPasswordToggleProps = {
  show: boolean;
  showPassword: boolean;
  showPasswordLabel: string;
  hidePasswordLabel: string;
  toggleTestID?: string;
  onPress: () => void;
};

export function TextFieldPasswordToggle({
  show,
  showPassword,
  showPasswordLabel,
  hidePasswordLabel,
  toggleTestID,
  onPress,
}: TextFieldPasswordToggleProps) {
  if (!show) return null;
  return (
    <View style={ctaWrapper}>
      <TextFieldControl drawnHeight={16} testID={toggleTestID} onPress={onPress}>
        <TextFieldCtaTextContent>{showPassword ? hidePasswordLabel : showPasswordLabel}</TextFieldCtaTextContent>
      </TextFieldControl>
    </View>
  );
}
