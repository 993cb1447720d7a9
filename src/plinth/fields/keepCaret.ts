/** The text after the guest's edit, and the text that the field shows instead. */
export type TextRewrite = {
  /** The input, or any object with its caret position right after the edit. */
  textFieldEl: { selectionStart: number | null };
  /** The texts before the edit: as typed, and as shown. */
  prevValue: string;
  prevFormattedValue: string;
  /** The typed text after the edit. */
  value: string;
  formattedValue: string;
};

export type GetCaretPosition = (rewrite: TextRewrite) => number;

/** Keeps the same text behind the caret. */
const getCaretBeforeRest: GetCaretPosition = ({ textFieldEl, value, formattedValue }) =>
  formattedValue.length - (value.length - (textFieldEl.selectionStart ?? 0));

/**
 * When the field refuses or formats an edit, it sets the text again, and browsers then move the caret to the end. Call
 * this while handling the edit to keep the caret in place. Phones do that by themselves.
 */
export function keepCaret(
  input: unknown,
  prevValue: string,
  value: string,
  getCaretPosition: GetCaretPosition = getCaretBeforeRest,
): void {
  if (typeof HTMLInputElement === 'undefined' || !(input instanceof HTMLInputElement)) return;
  const { selectionStart, value: typedText } = input;
  // Some types of input, such as "email", don't report the caret.
  if (selectionStart === null) return;
  const hasPressedDelete = window.event instanceof InputEvent && window.event.inputType === 'deleteContentForward';
  // By then React has updated the field, but the browser hasn't drawn it yet.
  queueMicrotask(() => {
    const formattedValue = input.value;
    if (formattedValue === typedText) return;
    const textFieldEl = { selectionStart };
    let caret = getCaretPosition({ textFieldEl, prevValue, prevFormattedValue: prevValue, value, formattedValue });
    // A separator comes back after Delete, so the next press has to begin behind it.
    if (hasPressedDelete) caret += formattedValue.slice(caret).search(/\w|$/);
    input.setSelectionRange(caret, caret);
  });
}
