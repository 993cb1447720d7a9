import type { ComponentType } from 'react';

import { BodyText, type BodyTextProps } from '../text/BodyText';
import { highlightWords } from './highlightWords';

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
