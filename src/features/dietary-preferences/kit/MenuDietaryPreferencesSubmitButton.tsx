import { type GestureResponderEvent, StyleSheet } from 'react-native';

import { HapticFeedbackStyle, triggerHapticFeedback } from '@/device/haptics/triggerHapticFeedback';
import { Button, type ButtonProps } from '@/plinth/buttons';

type Props = Omit<ButtonProps, 'children' | 'disabled' | 'palette' | 'size'> & { label: string; isDisabled?: boolean };

export function MenuDietaryPreferencesSubmitButton({ label, isDisabled = false, onPress, style, ...props }: Props) {
  const press = (event: GestureResponderEvent) => {
    triggerHapticFeedback(HapticFeedbackStyle.Medium);
    onPress?.(event);
  };

  return (
    <Button
      {...props}
      size="large-wide"
      palette={isDisabled ? 'outline' : 'kale'}
      disabled={isDisabled}
      onPress={press}
      style={[styles.button, style]}
    >
      {label}
    </Button>
  );
}

const styles = StyleSheet.create({ button: { minWidth: 230 } });
