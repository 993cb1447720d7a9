/*
 * Renders texts with addresses in them and compares the links with pairs of shown text and `href`.
 * A bracket, comma or full stop around an address must stay outside the link, and a lone `@` makes
 * none.
 */
import { render, screen } from '@testing-library/react';
import { Text } from 'react-native';

import { TextLinkify } from './TextLinkify';

it.each([
  ['See https://ostrel.example/terms?a=1.', [['https://ostrel.example/terms?a=1', 'https://ostrel.example/terms?a=1']]],
  ['(www.ostrel.example), now', [['www.ostrel.example', 'https://www.ostrel.example']]],
  [
    'Write to help@ostrel.example or kale+soup@ostrel.example!',
    [
      ['help@ostrel.example', 'mailto:help@ostrel.example'],
      ['kale+soup@ostrel.example', 'mailto:kale+soup@ostrel.example'],
    ],
  ],
  ['Two for $5.00 @ lunch', []],
])('finds the addresses in "%s"', (text, links) => {
  const { container } = render(
    <Text>
      <TextLinkify>{text}</TextLinkify>
    </Text>,
  );
  // Splitting must neither drop nor add a character, so the whole text is compared too.
  expect(container.textContent).toBe(text);
  expect(screen.queryAllByRole('link').map((link) => [link.textContent, link.getAttribute('href')])).toEqual(links);
});
