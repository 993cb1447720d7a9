import type { ComponentType } from 'react';

import { BodyText, type BodyTextProps } from '../text/texts';

export type HighlightWordsProps = Omit<BodyTextProps, 'children'> & {
  text: string;
  /** Words that are bold wherever they occur in the same spelling. */
  highlights?: readonly string[];
  /** The text component to draw with. */
  as?: ComponentType<BodyTextProps>;
};

export function HighlightWords({ text, highlights = [], as: TextComponent = BodyText, ...props }: HighlightWordsProps) {
  const { size, sizeMatch, underline, style } = props;
  return (
    <TextComponent {...props}>
      {highlightWords(text, highlights).map(({ key, substring, shouldHighlight }) =>
        shouldHighlight ? (
          <TextComponent key={key} bold {...{ size, sizeMatch, underline, style }}>
            {substring}
          </TextComponent>
        ) : (
          substring
        ),
      )}
    </TextComponent>
  );
}

type HighlightedRun = { key: string; substring: string; shouldHighlight: boolean };

/** Splits a text into the words to highlight and the text between them. */
export function highlightWords(text: string, words: readonly string[]): HighlightedRun[] {
  const pattern = getSubstringsPattern(words);
  const pieces = pattern ? text.split(new RegExp(pattern)) : [text];
  // Because the pattern is in brackets, `split` keeps the words that it finds: every second piece is one.
  const runs = pieces.map((substring, index) => ({ key: String(index), substring, shouldHighlight: index % 2 === 1 }));
  return runs.length > 1 ? runs.filter(({ substring }) => substring) : runs;
}

/** Escapes a typed text, so that brackets and dots in it have no special meaning. */
function escapeForRegExp(word: string): string {
  return word.replace(/[\\^$.*+?()[\]{}|]/g, '\\$&');
}

/** The pattern that finds the words; empty without any. Empty words are left out, as they would match everywhere. */
function getSubstringsPattern(words: readonly string[]): string {
  const alternatives = words.filter(Boolean).map(escapeForRegExp);
  return alternatives.length > 0 ? `(${alternatives.join('|')})` : '';
}

/** The pattern between slashes, as in code. It is for reading, and can't be passed to `RegExp`. */
export function createSubstringsRegExp(words: readonly string[]): string {
  const pattern = getSubstringsPattern(words);
  return pattern && `/${pattern}/`;
}
