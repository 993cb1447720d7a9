export {
  PinPromptConfirmButton,
  PinPromptKeypadActionButton,
  type PinPromptKeypadActionButtonProps,
  PinPromptKeypadButtonIcon,
  type PinPromptKeypadButtonIconProps,
  PinPromptKeypadButtonLabel,
  type PinPromptKeypadButtonLabelProps,
  PinPromptKeypadContainer,
  PinPromptKeypadValueButton,
  type PinPromptKeypadValueButtonProps,
} from './PinPromptKeypad';
export {
  PinPromptHeading,
  PinPromptInputDisplay,
  type PinPromptInputDisplayProps,
  PinPromptModal,
  usePinPromptModal,
} from './PinPromptModal';
