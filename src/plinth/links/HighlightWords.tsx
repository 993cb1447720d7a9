import type { ComponentType } from 'react';

import { BodyText, type BodyTextProps } from '../text/texts';

export type HighlightWordsProps = Omit<BodyTextProps, 'children'> & {
  text: string;
  /** Drawn bold wherever they occur, in the same spelling. */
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

/** Splits a text into the words that are to stand out and what lies between them. */
export function highlightWords(text: string, words: readonly string[]): HighlightedRun[] {
  const pattern = getSubstringsPattern(words);
  const pieces = pattern ? text.split(new RegExp(pattern)) : [text];
  // A pattern in brackets leaves the words it split at in the list: every second piece is one.
  const runs = pieces.map((substring, index) => ({ key: String(index), substring, shouldHighlight: index % 2 === 1 }));
  return runs.length > 1 ? runs.filter(({ substring }) => substring) : runs;
}

/** What people type is searched for as it stands: a bracket or a dot means nothing else. */
function escapeForRegExp(word: string): string {
  return word.replace(/[\\^$.*+?()[\]{}|]/g, '\\$&');
}

/** The pattern that finds the words. Empty ones would match between any two letters: without others, there is none. */
function getSubstringsPattern(words: readonly string[]): string {
  const alternatives = words.filter(Boolean).map(escapeForRegExp);
  return alternatives.length > 0 ? `(${alternatives.join('|')})` : '';
}

/** The same pattern as it is written in code, between slashes: to be read, not to be given to `RegExp`. */
export function createSubstringsRegExp(words: readonly string[]): string {
  const pattern = getSubstringsPattern(words);
  return pattern && `/${pattern}/`;
}
