import type { RefObject } from 'react';
import type { KeyboardTypeOptions, TextInputInstance, TextInputKeyPressEvent } from 'react-native';

import { writeLatinDigits } from '@/common/text/text';
import { triggerHapticFeedback } from '@/device/haptics/triggerHapticFeedback';
import { triggerHapticNotificationFeedback } from '@/device/haptics/triggerHapticNotificationFeedback';

import { checkIfComposing } from '../focus/checkIfComposing';
import { type GetCaretPosition, keepCaret } from './keepCaret';
import { useDebounceFn } from './useDebounceFn';
import { useShownText } from './useShownText';

export type TextFieldBehaviour = {
  /** Replaces the shown text whenever it changes. While it stays the same, the typed text stays. */
  value?: string;
  defaultValue?: string;
  onChangeText?: (text: string) => void;
  /** Returns whether the field accepts a new text. A refused text is dropped without a message. */
  onChangeTextGuard?: (text: string) => boolean | undefined;
  /** Formats an accepted text, before it is shown and reported. */
  formatText?: (text: string) => string;
  /** The caret's position in a browser after the text was formatted. */
  getCaretPosition?: GetCaretPosition;
  onSubmit?: (text: string) => void;
  resetOnSubmit?: boolean;
  onClear?: () => void;
};

/** In ms. A submit may arrive as a key press, as the keyboard's action and as a press of the button. */
const SUBMIT_WAIT = 50;

export function useTextFieldHelpers({
  inputRef,
  value,
  defaultValue,
  onChangeText,
  onChangeTextGuard,
  formatText,
  getCaretPosition,
  onSubmit,
  resetOnSubmit = false,
  onClear,
  keyboardType = 'default',
}: TextFieldBehaviour & { inputRef: RefObject<TextInputInstance | null>; keyboardType?: KeyboardTypeOptions }) {
  const [formattedValue, setFormattedValue] = useShownText(value, defaultValue);

  const checkIfAccepted = (text: string) => onChangeTextGuard?.(text) ?? true;

  const changeText = (text: string) => {
    setFormattedValue(text);
    onChangeText?.(text);
  };

  const format = (text: string) => formatText?.(text) ?? text;

  /** Formatting can remove characters at the end of a full field, so the text before the caret is what stays. */
  const getCaretBehindStart: GetCaretPosition = ({ textFieldEl, value: acceptedText }) =>
    format(acceptedText.slice(0, textFieldEl.selectionStart ?? 0)).length;

  const handleTextChange = (typedText: string) => {
    const isForNumbers = /numeric|pad/.test(keyboardType);
    const text = isForNumbers ? writeLatinDigits(typedText) : typedText;
    const isAccepted = checkIfAccepted(text);
    const getCaret = isAccepted ? (getCaretPosition ?? getCaretBehindStart) : undefined;
    keepCaret(inputRef.current, formattedValue, text, getCaret);
    if (isAccepted) changeText(format(text));
  };

  const clearText = (hasHaptic = true) => {
    if (!checkIfAccepted('')) return;
    changeText('');
    if (!inputRef.current) return;
    inputRef.current.focus();
    onClear?.();
    if (hasHaptic) triggerHapticFeedback();
  };

  const handleSubmit = useDebounceFn(() => {
    if (!onSubmit) return;
    onSubmit(formattedValue);
    triggerHapticNotificationFeedback();
    if (resetOnSubmit) clearText(false);
  }, SUBMIT_WAIT);

  const handleEnterKey = ({ nativeEvent }: TextInputKeyPressEvent) => {
    if (nativeEvent.key === 'Enter' && !checkIfComposing(nativeEvent)) handleSubmit();
  };

  return {
    formattedValue,
    hasContent: formattedValue !== '',
    handleTextChange,
    clearText,
    handleSubmit,
    handleEnterKey,
  };
}
