import type { CountryCode } from 'libphonenumber-js/min';
import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';

import { usePhoneNumberTools } from './usePhoneNumberTools';

type PhoneNumberText = {
  value?: string;
  defaultValue?: string;
  onChangeText?: (digits: string) => void;
  countryCode: CountryCode;
};

/** Keeps the shown number, in groups, in step with the digits that the caller gets and hands back. */
export function usePhoneNumberText({ value, defaultValue = '', onChangeText, countryCode }: PhoneNumberText) {
  const tools = usePhoneNumberTools();
  const [text, setText] = useState(value ?? defaultValue);
  const digits = value ?? '';
  const knownDigits = useRef(digits);
  /** What the caller was told and has not handed back yet, the newest last. */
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
      // Not an echo but the caller's own number, or an emptied field.
      if (place === -1) source = digits;
      reports.current = place === -1 ? [] : reports.current.slice(place + 1);
    }
    // An echo that is behind the typing must not undo it. No digits are no reason to remove a calling code just begun.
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
