import { type ComponentProps, type Ref, useImperativeHandle, useRef } from 'react';
import { StyleSheet, TextInput, type TextInputInstance, View } from 'react-native';

import { writeLatinDigits } from '@/common/text/text';
import { webOnlyProps } from '@/device/platform/platform';
import { useSpokenChanges } from '@/device/useSpokenChanges';

import { TagAlert, type TagAlertPalette } from '../../tags/TagAlert';
import { getAdjustedFontFamilyStyles } from '../../text/getAdjustedFontFamilyStyles';
import { COLORS } from '../../theme/colors';
import { focusRing } from '../../theme/focusRing';
import { OPACITY } from '../../theme/opacity';
import { RADIUS } from '../../theme/radius';
import { SIZES } from '../../theme/sizes';
import { BODY } from '../../theme/typeScales';
import { useUniqueNativeID } from '../../theme/useUniqueNativeID';
import { type GetCaretPosition, keepCaret } from '../keepCaret';
import { useShownText } from '../useShownText';

export type MaskedTextFieldProps = MaskingInputProps & {
  notice?: string;
  noticePalette?: TagAlertPalette;
  /** Tells only screen readers that the value is invalid. Others see the notice. */
  invalid?: boolean;
};

export function MaskedTextFieldRaw({ notice, noticePalette, invalid, style, ...props }: MaskedTextFieldProps) {
  const noticeID = useUniqueNativeID('text-field-banner');
  useSpokenChanges(notice);
  return (
    <View>
      <MaskingInput
        {...webOnlyProps({ 'aria-invalid': invalid, 'aria-errormessage': invalid && notice ? noticeID : undefined })}
        placeholderTextColor={COLORS.CHARCOAL}
        {...props}
        style={[styles.input, focusRing, style]}
      />
      {/* This view is always there, since a screen reader only notices changes inside an existing one. */}
      <View aria-live="polite">
        {notice ? (
          <View id={noticeID} style={styles.notice}>
            <TagAlert palette={noticePalette}>{notice}</TagAlert>
          </View>
        ) : null}
      </View>
    </View>
  );
}

type MaskingInputProps = Omit<ComponentProps<typeof TextInput>, 'ref' | 'value' | 'defaultValue' | 'onChangeText'> & {
  ref?: Ref<TextInputInstance>;
  type?: 'currency' | 'custom';
  /** For the type "custom": each 9 stands for a digit, and all other characters are shown as they are. */
  mask?: string;
  /** For the type "currency". */
  options?: CurrencyOptions;
  /** The digits; for an amount, in its smallest unit. Other characters are ignored. */
  value?: string;
  defaultValue?: string;
  onChangeText?: (maskedText: string, unmaskedText: string) => void;
};

const dollars: CurrencyOptions = { prefix: '$', decimalSeparator: '.', groupSeparator: ',', precision: 2 };

const getDigits = (text: string) => writeLatinDigits(text).replace(/\D/g, '');

/** The caret is always next to a digit that can be deleted. */
const getCaretAmongDigits =
  (isAmount: boolean): GetCaretPosition =>
  ({ textFieldEl, value, formattedValue }) => {
    const caret = textFieldEl.selectionStart ?? 0;
    // An amount loses zeros at its start, and a full mask loses digits at its end.
    let digitsBefore = isAmount
      ? getDigits(formattedValue).length - getDigits(value.slice(caret)).length
      : Math.min(getDigits(value.slice(0, caret)).length, getDigits(formattedValue).length);
    let position = Math.max(formattedValue.search(/\d/), 0);
    for (; digitsBefore > 0; position++) digitsBefore -= getDigits(formattedValue.charAt(position)).length;
    return position;
  };

/** Formats digits while they are typed. */
function MaskingInput({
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
    keepCaret(inputRef.current, maskedText, typedText, getCaretAmongDigits(isAmount));
    const typedDigits = getDigits(typedText);
    // Leading zeros are removed, as the guest could otherwise never delete "$0.00".
    const newDigits = isAmount ? typedDigits.replace(/^0+/, '') : typedDigits.slice(0, getDigits(mask).length);
    setText(newDigits);
    onChangeText?.(getMaskedText(newDigits), newDigits);
  };

  return <TextInput {...props} ref={inputRef} value={maskedText} onChangeText={handleChange} />;
}

/**
 * Puts digits into a mask, where each 9 stands for a digit: "1231" in "99/99/9999" gives "12/31". Other characters
 * appear only when a digit follows, so that deleting the last digit deletes them, too.
 */
function maskDigits(digits: string, mask: string): string {
  let masked = '';
  let used = 0;
  for (const place of mask) {
    if (used === digits.length) break;
    masked += place === '9' ? digits[used++] : place;
  }
  return masked;
}

type CurrencyOptions = {
  prefix: string;
  decimalSeparator: string;
  groupSeparator: string;
  /** How many of the digits are decimals. */
  precision: number;
};

/** Writes an amount in its smallest unit, such as cents, in the usual way: "123456" gives "$1,234.56". */
function maskAmount(digits: string, options: CurrencyOptions): string {
  if (digits === '') return '';
  const { prefix, decimalSeparator, groupSeparator, precision } = options;
  const amount = digits.replace(/^0+/, '').padStart(precision + 1, '0');
  const pointPosition = amount.length - precision;
  const units = amount.slice(0, pointPosition).replace(/\B(?=(\d{3})+$)/g, groupSeparator);
  return prefix + units + (precision > 0 ? decimalSeparator + amount.slice(pointPosition) : '');
}

const styles = StyleSheet.create({
  input: {
    ...getAdjustedFontFamilyStyles(BODY[16]),
    paddingVertical: SIZES[4],
    paddingHorizontal: SIZES[3],
    borderRadius: RADIUS.medium,
    borderBottomWidth: 0,
    color: COLORS.TEXT_COLOR,
    backgroundColor: OPACITY.DARK_KALE.ALMOST_TRANSPARENT,
  },
  notice: { paddingTop: SIZES[2] },
});
