/*
 * Builds a key that shows a value and hands the same value to its handler when pressed. One
 * handler can therefore serve all digits: the key "7" calls onPress('7').
 */
import { PinPromptKeypadActionButton } from './PinPromptKeypadActionButton';
import { PinPromptKeypadButtonLabel } from './PinPromptKeypadButtonLabel';

export type PinPromptKeypadValueButtonProps = {
  value: string;
  accessibilityLabel?: string;
  onPress: (value: string) => void;
};

export function PinPromptKeypadValueButton({ value, onPress, ...props }: PinPromptKeypadValueButtonProps) {
  return (
    <PinPromptKeypadActionButton {...props} onPress={() => onPress(value)}>
      <PinPromptKeypadButtonLabel>{value}</PinPromptKeypadButtonLabel>
    </PinPromptKeypadActionButton>
  );
}
