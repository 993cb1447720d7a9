/*
 * Works out where the caret belongs once separators have been put into or taken out of a phone
 * number. The entry point at the end first asks whether the number gained its first separators or
 * lost them all, and picks one of two calculations accordingly. Both start from the element's
 * current selection and tell typing from deleting by length alone. Nothing is stored and the
 * element isn't changed: the caller gets a position and has to apply it.
 */
import type { TextRewrite } from '../keepCaret';
import { formatAndMinifyPhoneNumber } from './phoneNumbers';

export function getCurrentCaretPosition(textFieldEl: TextRewrite['textFieldEl']): number {
  return textFieldEl.selectionStart ?? 0;
}

/** Counts all characters except digits and blanks. */
export function getPhoneNumberSpecialCharsNumber(text: string): number {
  // `Number(' ')` is 0, not `NaN`, which is why blanks aren't counted.
  return [...text].filter((character) => Number.isNaN(Number(character))).length;
}

export function getAddedPhoneNumberCharsNumber(prevValue: string, value: string): number {
  return value.length - prevValue.length;
}

/**
 * Equal lengths count as 'SUBTRACTION', so replacing one digit by another never takes the path for
 * typing.
 */
export function getPhoneNumberChangeType(prevValue: string, value: string): 'ADDITION' | 'SUBTRACTION' {
  return getAddedPhoneNumberCharsNumber(prevValue, value) > 0 ? 'ADDITION' : 'SUBTRACTION';
}

export function getAllSpecialCharsNumber(prevValue: string, value: string) {
  const prevSpecialCharsNumber = getPhoneNumberSpecialCharsNumber(prevValue);
  const specialCharsNumber = getPhoneNumberSpecialCharsNumber(value);
  const addedSpecialCharsNumber = Math.max(specialCharsNumber - prevSpecialCharsNumber, 0);
  return { prevSpecialCharsNumber, specialCharsNumber, addedSpecialCharsNumber };
}

/** Whether separators were added or removed. Three digits have none yet, and too many digits none any more. */
export function checkIfReformattingHappened({
  prevFormattedValue,
  formattedValue,
}: Pick<TextRewrite, 'prevFormattedValue' | 'formattedValue'>): boolean {
  const hadSeparators = getPhoneNumberSpecialCharsNumber(prevFormattedValue) > 0;
  return hadSeparators !== getPhoneNumberSpecialCharsNumber(formattedValue) > 0;
}

export function getCaretPositionAfterChange({
  textFieldEl,
  formattedValue,
  prevValue,
  value,
}: Omit<TextRewrite, 'prevFormattedValue'>): number {
  const position = getCurrentCaretPosition(textFieldEl);
  // With the caret at 8 in "212-555-1", index 7 holds a separator, so an addition moves on to 9,
  // behind the new digit.
  const isBehindSeparator = formattedValue[position - 1] === '-';
  return getPhoneNumberChangeType(prevValue, value) === 'ADDITION' && isBehindSeparator ? position + 1 : position;
}

export function getCaretPositionAfterReformatting({
  textFieldEl,
  prevValue,
  prevFormattedValue,
  value,
  formattedValue,
}: TextRewrite): number {
  const position = getCurrentCaretPosition(textFieldEl);
  if (getPhoneNumberChangeType(prevValue, value) === 'SUBTRACTION') {
    // When "21255512345" loses its last digit, the caret is at 10. The ten digits before it
    // regroup to "212-555-1234", whose two separators make it 12.
    const digitsBefore = formatAndMinifyPhoneNumber(prevFormattedValue.slice(0, position));
    return position + getPhoneNumberSpecialCharsNumber(digitsBefore);
  }
  const prevPosition = position - 1;
  // Going from "212-555-1234" to "21255512345" with the caret at 13, this is 12 - 2 + 1 = 11, the
  // end of the plain number.
  const plainPosition =
    prevPosition -
    getPhoneNumberSpecialCharsNumber(prevFormattedValue.slice(0, prevPosition)) +
    getAddedPhoneNumberCharsNumber(prevValue, value);
  if (prevPosition === 0) return plainPosition;
  // Only new separators before the caret move it.
  const passedSeparators = getPhoneNumberSpecialCharsNumber(formattedValue.slice(0, plainPosition + 1));
  const { addedSpecialCharsNumber } = getAllSpecialCharsNumber(prevFormattedValue, formattedValue);
  // From "212" to "212-5" with the caret at 4, one separator is both new and passed, which gives
  // 5.
  return plainPosition + Math.min(addedSpecialCharsNumber, passedSeparators);
}

/** The caret's position after the field has added its separators. */
export function getCaretPositionAfterFormatting(rewrite: TextRewrite): number {
  return checkIfReformattingHappened(rewrite)
    ? getCaretPositionAfterReformatting(rewrite)
    : getCaretPositionAfterChange(rewrite);
}
