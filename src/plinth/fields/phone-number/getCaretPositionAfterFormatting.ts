import type { TextRewrite } from '../keepCaret';
import { formatAndMinifyPhoneNumber } from './phoneNumbers';

export function getCurrentCaretPosition(textFieldEl: TextRewrite['textFieldEl']): number {
  return textFieldEl.selectionStart ?? 0;
}

/** Of all but digits and blanks. */
export function getPhoneNumberSpecialCharsNumber(text: string): number {
  return [...text].filter((character) => Number.isNaN(Number(character))).length;
}

export function getAddedPhoneNumberCharsNumber(prevValue: string, value: string): number {
  return value.length - prevValue.length;
}

export function getPhoneNumberChangeType(prevValue: string, value: string): 'ADDITION' | 'SUBTRACTION' {
  return getAddedPhoneNumberCharsNumber(prevValue, value) > 0 ? 'ADDITION' : 'SUBTRACTION';
}

export function getAllSpecialCharsNumber(prevValue: string, value: string) {
  const prevSpecialCharsNumber = getPhoneNumberSpecialCharsNumber(prevValue);
  const specialCharsNumber = getPhoneNumberSpecialCharsNumber(value);
  const addedSpecialCharsNumber = Math.max(specialCharsNumber - prevSpecialCharsNumber, 0);
  return { prevSpecialCharsNumber, specialCharsNumber, addedSpecialCharsNumber };
}

/** Three digits have no separator yet, and too many digits none any more: between the two, all of them move. */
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
    const digitsBefore = formatAndMinifyPhoneNumber(prevFormattedValue.slice(0, position));
    return position + getPhoneNumberSpecialCharsNumber(digitsBefore);
  }
  const prevPosition = position - 1;
  const plainPosition =
    prevPosition -
    getPhoneNumberSpecialCharsNumber(prevFormattedValue.slice(0, prevPosition)) +
    getAddedPhoneNumberCharsNumber(prevValue, value);
  if (prevPosition === 0) return plainPosition;
  // Of the new separators, only those that the caret has passed move it.
  const passedSeparators = getPhoneNumberSpecialCharsNumber(formattedValue.slice(0, plainPosition + 1));
  const { addedSpecialCharsNumber } = getAllSpecialCharsNumber(prevFormattedValue, formattedValue);
  return plainPosition + Math.min(addedSpecialCharsNumber, passedSeparators);
}

/** Where the caret goes when the field has put its separators into what was typed. */
export function getCaretPositionAfterFormatting(rewrite: TextRewrite): number {
  return checkIfReformattingHappened(rewrite)
    ? getCaretPositionAfterReformatting(rewrite)
    : getCaretPositionAfterChange(rewrite);
}
