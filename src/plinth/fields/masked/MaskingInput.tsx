import { type ComponentProps, type Ref, useImperativeHandle, useRef } from 'react';
import { TextInput, type TextInputInstance } from 'react-native';

import { type GetCaretPosition, keepCaret } from '../keepCaret';
import { useShownText } from '../useShownText';
import { type CurrencyOptions, maskAmount } from './maskAmount';
import { maskDigits } from './maskDigits';

export type MaskingInputProps = Omit<
  ComponentProps<typeof TextInput>,
  'ref' | 'value' | 'defaultValue' | 'onChangeText'
> & {
  ref?: Ref<TextInputInstance>;
  type?: 'currency' | 'custom';
  /** Of the type "custom": each 9 is a digit's place, anything else is shown where it stands. */
  mask?: string;
  /** Of the type "currency". */
  options?: CurrencyOptions;
  /** The digits, of an amount in its smallest unit; anything between them is skipped. */
  value?: string;
  defaultValue?: string;
  onChangeText?: (maskedText: string, unmaskedText: string) => void;
};

const dollars: CurrencyOptions = { prefix: '$', decimalSeparator: '.', groupSeparator: ',', precision: 2 };

const getDigits = (text: string) => text.replace(/\D/g, '');

/** As many digits stay behind the caret; it stands next to a digit, so that a deletion always finds one. */
const getCaretAmongDigits: GetCaretPosition = ({ textFieldEl, value, formattedValue }) => {
  const digitsBehind = getDigits(value.slice(textFieldEl.selectionStart ?? 0)).length;
  let digitsBefore = getDigits(formattedValue).length - digitsBehind;
  let position = Math.max(formattedValue.search(/\d/), 0);
  for (; digitsBefore > 0; position++) digitsBefore -= getDigits(formattedValue.charAt(position)).length;
  return position;
};

/** Formats digits while they are typed. */
export function MaskingInput({
  ref,
  type = 'custom',
  mask = '',
  options = dollars,
  value,
  defaultValue,
  onChangeText,
  ...props
}: MaskingInputProps) {
  const inputRef = useRef<TextInputInstance>(null);
  useImperativeHandle(ref, () => inputRef.current as TextInputInstance);

  const [text, setText] = useShownText(value, defaultValue);

  const isAmount = type === 'currency';
  const getMaskedText = (newDigits: string) =>
    isAmount ? maskAmount(newDigits, options) : maskDigits(newDigits, mask);
  const maskedText = getMaskedText(getDigits(text));

  const handleChange = (typedText: string) => {
    keepCaret(inputRef.current, maskedText, typedText, getCaretAmongDigits);
    const typedDigits = getDigits(typedText);
    // Nothing but zeros is no amount: "$0.00" could never be deleted.
    const newDigits = isAmount ? typedDigits.replace(/^0+/, '') : typedDigits.slice(0, getDigits(mask).length);
    setText(newDigits);
    onChangeText?.(getMaskedText(newDigits), newDigits);
  };

  return <TextInput {...props} ref={inputRef} value={maskedText} onChangeText={handleChange} />;
}
