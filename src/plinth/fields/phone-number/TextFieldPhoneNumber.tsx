import type { CountryCode } from 'libphonenumber-js/min';
import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';

import { TextField } from '../TextField';
import type { TextFieldProps } from '../TextFieldProps';
import { usePhoneNumberTools } from './usePhoneNumberTools';

export type TextFieldPhoneNumberProps = TextFieldProps & {
  /** Called with the digits only, without the country's calling code. The caller can pass them back as `value`. */
  onChangeText?: (digits: string) => void;
  delimiter?: string;
  countryCode?: CountryCode;
  /** The number of digits, without the calling code. */
  maxLength?: number;
};

export function TextFieldPhoneNumber({
  value,
  defaultValue,
  onChangeText,
  delimiter = '-',
  countryCode = 'US',
  maxLength,
  ...props
}: TextFieldPhoneNumberProps) {
  const { text, changeText, formatText, tools } = usePhoneNumberText({
    value,
    defaultValue,
    onChangeText,
    countryCode,
  });

  const checkIfAccepted = (typedText: string) => {
    const phoneNumber = getPlainInput(text, typedText);
    if (!tools) return checkIfPlausible(phoneNumber, maxLength);
    const countryCallingCode = tools.getCountryCallingCode(countryCode);
    return tools.validatePhoneNumber({ phoneNumber, countryCallingCode, delimiter, maxLength });
  };

  return (
    <TextField
      value={text}
      onChangeText={changeText}
      onChangeTextGuard={checkIfAccepted}
      formatText={(typedText) => formatText(getPlainInput(text, typedText))}
      getCaretPosition={tools?.getCaretPositionAfterFormatting}
      autoCapitalize="none"
      autoCorrect={false}
      autoComplete="tel"
      textContentType="telephoneNumber"
      keyboardType="phone-pad"
      {...props}
    />
  );
}

/** Checks a number without the library. Only the library knows other calling codes than 1. */
function checkIfPlausible(phoneNumber: string, maxLength = Number.POSITIVE_INFINITY): boolean {
  const limit = phoneNumber.startsWith('1') ? maxLength + 1 : maxLength;
  const hasOnlyGroups = /^[\d-]*$/.test(phoneNumber) && !phoneNumber.includes('--');
  return hasOnlyGroups && phoneNumber.replaceAll('-', '').length <= limit;
}

function countInsertedCharacters(previous: string, next: string): number {
  let start = 0;
  while (start < next.length && previous[start] === next[start]) start++;
  const rest = Math.min(previous.length, next.length) - start;
  let end = 0;
  while (end < rest && previous.at(-1 - end) === next.at(-1 - end)) end++;
  return next.length - start - end;
}

/**
 * A key adds one character, which the field may refuse. Autofill and pasting add whole numbers in any format, and a
 * deletion may leave two separators side by side. In these cases only the digits are used.
 */
function getPlainInput(previous: string, next: string): string {
  return countInsertedCharacters(previous, next) === 1 ? next : next.replace(/\D/g, '');
}

type PhoneNumberText = {
  value?: string;
  defaultValue?: string;
  onChangeText?: (digits: string) => void;
  countryCode: CountryCode;
};

/** Keeps the formatted number in step with the digits that the caller gets and passes back. */
function usePhoneNumberText({ value, defaultValue = '', onChangeText, countryCode }: PhoneNumberText) {
  const tools = usePhoneNumberTools();
  const [text, setText] = useState(value ?? defaultValue);
  const digits = value ?? '';
  const knownDigits = useRef(digits);
  /** The digits that were reported to the caller and haven't come back yet, the newest last. */
  const reports = useRef<string[]>([]);
  const isReportedPlain = useRef(false);

  const formatText = (newText: string) => tools?.formatAndMinifyPhoneNumber(newText, countryCode) ?? newText;
  const format = useEffectEvent(formatText);

  // biome-ignore lint/correctness/useExhaustiveDependencies: another country and the late tools format anew
  useLayoutEffect(() => {
    let source = text;
    if (digits !== knownDigits.current) {
      knownDigits.current = digits;
      const place = reports.current.indexOf(digits);
      // The digits weren't reported by this field: the caller has set a new number, or emptied the field.
      if (place === -1) source = digits;
      reports.current = place === -1 ? [] : reports.current.slice(place + 1);
    }
    // Digits that come back late must not undo newer typing, nor empty ones a calling code that was just begun.
    const isInStep = (reports.current.at(-1) ?? digits) === digits;
    if (isInStep && digits) source = digits;
    setText(format(source));
  }, [text, digits, countryCode, tools]);

  const report = (newText: string) => {
    isReportedPlain.current = !tools;
    const newDigits = tools?.parsePhoneNumber(newText, countryCode).parsed ?? newText.replace(/\D/g, '');
    reports.current.push(newDigits);
    onChangeText?.(newDigits);
  };

  const correctReport = useEffectEvent(() => {
    if (tools && isReportedPlain.current) report(text);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: once they are there, they find the calling code
  useEffect(() => correctReport(), [tools]);

  const changeText = (newText: string) => {
    setText(newText);
    report(newText);
  };

  return { text, changeText, formatText, tools };
}
