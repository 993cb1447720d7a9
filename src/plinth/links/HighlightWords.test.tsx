/*
 * Checks how words are found in a text, how they are drawn, and how the pattern and the pieces by
 * position come out. `mark` turns the runs into one string with brackets, so a case shows at once
 * what was found and that no text was lost.
 */
import { render, screen } from '@testing-library/react';

import type { BodyTextProps } from '../text/texts';
import { getSubstringsByPositions } from './getSubstringsByPositions';
import { createSubstringsRegExp, HighlightWords, highlightWords } from './HighlightWords';

/** Returns the text with its highlighted parts in brackets. */
const mark = (text: string, words: string[]) =>
  highlightWords(text, words)
    .map(({ substring, shouldHighlight }) => (shouldHighlight ? `[${substring}]` : substring))
    .join('');

// Alternatives are tried in the order of the list: `Pier` comes before `Pier 4`, so the 4 stays
// outside the brackets. The lower-case `pier` is not found, as case counts.
it.each([
  [[], 'Pier 4 (north), pier.'],
  [[''], 'Pier 4 (north), pier.'],
  [['', 'Pier', 'Pier 4'], '[Pier] 4 (north), pier.'],
  [['r'], 'Pie[r] 4 (no[r]th), pie[r].'],
  [['('], 'Pier 4 [(]north), pier.'],
  [['.', 'a.b+', '$', '\\'], 'Pier 4 (north), pier[.]'],
])('finds %j', (words, marked) => {
  expect(mark('Pier 4 (north), pier.', words)).toBe(marked);
});

/**
 * Gives the line and its bold parts different tags, so each can be found by its role.
 */
const Line = ({ bold, children }: BodyTextProps) => (bold ? <strong>{children}</strong> : <p>{children}</p>);

it('draws only the words bold, within the line', () => {
  render(<HighlightWords as={Line} text="Ready at 12:40" highlights={['12:40']} />);
  expect(screen.getByRole('paragraph').textContent).toBe('Ready at 12:40');
  expect(screen.getByRole('strong').textContent).toBe('12:40');
});

it('writes the pattern between slashes, or nothing without words', () => {
  expect(createSubstringsRegExp(['a.b', '', 'c'])).toBe('/(a\\.b|c)/');
  expect(createSubstringsRegExp([''])).toBe('');
});

// The result follows the order of the positions, not of the text: offset 5 with length 2 gives
// `st` first, and length 0 gives an empty string.
it('cuts pieces out by position', () => {
  const positions = [
    { offset: 5, length: 2 },
    { offset: 0, length: 3 },
    { offset: 2, length: 0 },
  ];
  expect(getSubstringsByPositions('Harvest', positions)).toEqual(['st', 'Har', '']);
});
