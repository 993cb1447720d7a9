/** What the user's edit made of the text, and what the field shows instead. */
export type TextRewrite = {
  /** Or anything with its caret, as it was right after the edit. */
  textFieldEl: { selectionStart: number | null };
  /** Before the edit: as typed and as shown. */
  prevValue: string;
  prevFormattedValue: string;
  /** After it. */
  value: string;
  formattedValue: string;
};

export type GetCaretPosition = (rewrite: TextRewrite) => number;

/** What stood behind the caret goes on standing behind it. */
const getCaretBeforeRest: GetCaretPosition = ({ textFieldEl, value, formattedValue }) =>
  formattedValue.length - (value.length - (textFieldEl.selectionStart ?? 0));

/**
 * Browsers throw the caret to the end of a text that is set anew, as when the field refuses or formats an edit. Call
 * this while the edit is being handled; phones keep the caret by themselves.
 */
export function keepCaret(
  input: unknown,
  prevValue: string,
  value: string,
  getCaretPosition: GetCaretPosition = getCaretBeforeRest,
): void {
  if (typeof HTMLInputElement === 'undefined' || !(input instanceof HTMLInputElement)) return;
  const { selectionStart } = input;
  // Some types of input, such as "email", don't tell.
  if (selectionStart === null) return;
  // React has drawn the field by then, and the browser has not.
  queueMicrotask(() => {
    const formattedValue = input.value;
    if (formattedValue === value) return;
    const textFieldEl = { selectionStart };
    const caret = getCaretPosition({ textFieldEl, prevValue, prevFormattedValue: prevValue, value, formattedValue });
    input.setSelectionRange(caret, caret);
  });
}
