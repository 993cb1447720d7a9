import { render, screen } from '@testing-library/react';

import { setWindowSize } from '../theme/setWindowSize';
import { DecorativeText } from './DecorativeText';
import { getAdjustedFontFamilyStyles } from './getAdjustedFontFamilyStyles';
import { Text } from './Text';
import { BodyText, LabelText, TitleText } from './texts';

it.each([
  ['OstrelSans Text', '400', 'OstrelSansText-Regular'],
  ['OstrelSans Text', 'heavy', 'OstrelSansText-Regular'],
  ['OstrelSans', 700, 'OstrelSans-Bold'],
  ['Ostrel Serif', '500', 'OstrelSerif-Light'],
  ['Ostrel Serif', '700', 'OstrelSerif-Regular'],
  ['OstrelSans Condensed', '400', 'OstrelSansCondensed-Bold'],
  ['OstrelDeco', 'semi bold', 'OstrelDeco-Semibold'],
  ['OstrelSansText-Bold', '400', 'OstrelSansText-Bold'],
  [undefined, 'no weight', 'OstrelSansText-Regular'],
])('sets %s in weight %s with the face %s', (fontFamily, fontWeight, face) => {
  const styles = [{ fontFamily: 'Ostrel Serif' }, { fontFamily, fontWeight } as object];
  expect(getAdjustedFontFamilyStyles(fontFamily ? styles : styles[1])).toEqual({
    fontFamily: face,
    fontWeight: 'normal',
  });
});

const sample = 'Kale';

/** In jsdom, the toolkit's `font` reset overrules the rules after it, so this reads only the later rules. */
function readFont(element: HTMLElement): string {
  const rules = Array.from(document.styleSheets, ({ cssRules }) => Array.from(cssRules)).flat();
  const styles = rules.flatMap((rule) =>
    rule instanceof CSSStyleRule && rule.selectorText.startsWith('.r-') && element.matches(rule.selectorText)
      ? [rule.style]
      : [],
  );
  const names = ['font-family', 'font-size', 'line-height', 'letter-spacing'];
  return names
    .map((name) => [element.style, ...styles].map((style) => style.getPropertyValue(name)).find(Boolean))
    .join(' ');
}

it.each([
  { draws: 'plain text', width: 390, text: <Text>{sample}</Text>, look: 'OstrelSansText-Regular 18px 24px -0.2px' },
  {
    draws: 'body text',
    width: 390,
    text: <BodyText>{sample}</BodyText>,
    look: 'OstrelSansText-Regular 14px 18px 0.1px',
  },
  {
    draws: 'body text',
    width: 1440,
    text: <BodyText>{sample}</BodyText>,
    look: 'OstrelSansText-Regular 16px 22px 0px',
  },
  {
    draws: 'exact sizes',
    width: 390,
    text: <BodyText sizeMatch={['12', '18']}>{sample}</BodyText>,
    look: 'OstrelSansText-Regular 12px 16px 0.2px',
  },
  {
    draws: 'exact sizes',
    width: 720,
    text: <BodyText sizeMatch={['12', '18']}>{sample}</BodyText>,
    look: 'OstrelSansText-Regular 18px 24px -0.2px',
  },
  {
    draws: 'an empty list of sizes',
    width: 390,
    text: <BodyText sizeMatch={[]}>{sample}</BodyText>,
    look: 'OstrelSansText-Regular 14px 18px 0.1px',
  },
  {
    draws: 'a bold title',
    width: 1440,
    text: <TitleText bold>{sample}</TitleText>,
    look: 'OstrelSerif-Regular 80px 80px -4.8px',
  },
  {
    draws: 'a weight of the caller',
    width: 390,
    text: <BodyText style={{ fontWeight: '700' }}>{sample}</BodyText>,
    look: 'OstrelSansText-Bold 14px 18px 0.1px',
  },
  {
    draws: 'decoration',
    width: 390,
    text: (
      <DecorativeText sizeMatch={['24']} bold italic>
        {sample}
      </DecorativeText>
    ),
    look: 'OstrelDeco-SemiboldItalic 24px 32px 0px',
  },
])('draws $draws in a window $width wide', ({ width, text, look }) => {
  setWindowSize(width);
  render(text);
  expect(readFont(screen.getByText(sample))).toBe(look);
});

it('writes small labels in capitals', () => {
  render(
    <>
      <LabelText>New</LabelText>
      <LabelText sizeMatch={['18']}>Pickup</LabelText>
    </>,
  );
  expect(getComputedStyle(screen.getByText('New')).textTransform).toBe('uppercase');
  expect(getComputedStyle(screen.getByText('Pickup')).textTransform).toBe('');
});

/** Puts an element in the place of each text, as a browser does that translates the page. */
function translate(element: HTMLElement): void {
  const texts = document.createTreeWalker(element, NodeFilter.SHOW_TEXT);
  const found: Node[] = [];
  while (texts.nextNode()) found.push(texts.currentNode);
  for (const text of found) {
    const font = document.createElement('font');
    text.parentNode?.replaceChild(font, text);
    font.append(text.textContent ?? '');
  }
}

it.each([
  { kind: 'other texts', draw: (count: number) => [count > 1 && `${count} `, 'Kale'] },
  { kind: 'an element', draw: (count: number) => [count > 1 && `${count} `, <BodyText key="name">Kale</BodyText>] },
  {
    kind: 'an element in a fragment',
    draw: (count: number) => (
      <>
        {count > 1 && `${count} `}
        <BodyText>Kale</BodyText>
      </>
    ),
  },
])('changes a text beside $kind also in a translated page', ({ draw }) => {
  const { container, rerender } = render(<Text>{draw(2)}</Text>);
  for (const [count, text] of [
    [3, '3 Kale'],
    [1, 'Kale'],
    [2, '2 Kale'],
  ] as const) {
    translate(container);
    rerender(<Text>{draw(count)}</Text>);
    expect(container.textContent).toBe(text);
  }
});
