import { getSubstringsPattern } from './createSubstringsRegExp';

export type HighlightedRun = { key: string; substring: string; shouldHighlight: boolean };

/** Splits a text into the words that are to stand out and what lies between them. */
export function highlightWords(text: string, words: readonly string[]): HighlightedRun[] {
  const pattern = getSubstringsPattern(words);
  const pieces = pattern ? text.split(new RegExp(pattern)) : [text];
  // A pattern in brackets leaves the words it split at in the list: every second piece is one.
  const runs = pieces.map((substring, index) => ({ key: String(index), substring, shouldHighlight: index % 2 === 1 }));
  return runs.length > 1 ? runs.filter(({ substring }) => substring) : runs;
}
