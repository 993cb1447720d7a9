/*
 * Draws the control for emptying a field, as an icon or as text, and hands a press to onPress
 * without clearing anything itself. The label names the control for screen readers in both
 * variations, because the icon has no text of its own.
 */
import { View } from 'react-native';

import { Icon } from '../icons/Icon';
import { FadeView } from '../images/FadeView';
import { COLORS } from '../theme/colors';
import { ctaWrapper } from './ctaWrapper';
import { TextFieldControl } from './TextFieldControl';
import { TextFieldCtaTextContent } from './TextFieldCtaTextContent';

export type TextFieldClearButtonProps = {
  show: boolean;
  onPress: () => void;
  variation: 'icon' | 'text';
  label: string;
  accessibilityHint?: string;
};

export function TextFieldClearButton({ show, variation, label, ...props }: TextFieldClearButtonProps) {
  // After the named props are taken out, only onPress and accessibilityHint are left to pass on.
  return (
    <FadeView show={show} style={ctaWrapper}>
      <TextFieldControl drawnHeight={16} accessibilityLabel={label} {...props}>
        {variation === 'icon' ? (
          <View testID="text-field-clear-button-icon">
            <Icon name="IconClose" color={COLORS.CHARCOAL} width={16} height={16} />
          </View>
        ) : (
          <TextFieldCtaTextContent testID="text-field-clear-button-text">{label}</TextFieldCtaTextContent>
        )}
      </TextFieldControl>
    </FadeView>
  );
}
