/*
 * Checks the offer card from the outside, by the rendered elements. The cases cover the arithmetic
 * of a hurdle, what the three kinds of bar tell a screen reader, the height of the large picture,
 * and the date and links in the terms.
 */
import { render, screen } from '@testing-library/react';

import { setWindowSize } from '../../theme/setWindowSize';
import { getHurdlePercentage, LoyaltyOfferCard } from './LoyaltyOfferCard';

// Jest hoists this call above the imports, so the settings are replaced before the card's modules
// load.
jest.mock('@/common/settings/getEnvVars', () => ({
  // The expected links to the company's pages carry this host.
  getEnvVars: () => ({ APP_URL: 'https://order.ostrel.example', OT_COMPANY_HOST: 'www.ostrel.example' }),
}));

// 9 of 6 would be 150 and is limited to 100. 0 of 0 counts as reached, though the division alone
// would give `NaN`.
it.each([
  [3, 6, 50],
  [0, 0, 100],
  [9, 6, 100],
  [Number.NaN, 6, 0],
])('%d of %d is %d per cent', (progress, goal, percentage) => {
  expect(getHurdlePercentage({ progress, goal })).toBe(percentage);
});

const { Spend, Step, HurdleSpend } = LoyaltyOfferCard.ProgressBar;
const bar = { accessibilityLabel: 'Progress' };

// 120 and -5 lie outside the range on purpose and have to be announced as 100 and 0.
it.each([
  ['an amount', <Spend key="" {...bar} percentageCompleted={120} />, 100, ''],
  [
    'steps',
    <Step key="" {...bar} percentageCompleted={40} steps={5} currentStep={2} labels={[undefined, '50']} />,
    40,
    '50',
  ],
  [
    'hurdles',
    <HurdleSpend key="" {...bar} percentageCompleted={-5} hurdles={[{ progress: 0, goal: 9, outcome: 100 }]} />,
    0,
    '100',
  ],
])('is one progress bar over %s', (_case, element, percentage, text) => {
  render(element);
  // `getByRole` throws on a second match, so this also proves that the segments are no progress
  // bars themselves.
  const progressBar = screen.getByRole('progressbar', { name: 'Progress' });
  expect([progressBar.getAttribute('aria-valuenow'), progressBar.textContent]).toEqual([String(percentage), text]);
});

it.each([
  [800, '334px'],
  [760, '190px'],
])('has a lower picture where the window is too low for the high one: %d', (windowHeight, height) => {
  // The width stays the same, so only the window's height can change the result.
  setWindowSize(1280, windowHeight);
  render(<LoyaltyOfferCard.Image size="large" testID="picture" />);
  expect(getComputedStyle(screen.getByTestId('picture')).height).toBe(height);
});

describe('the terms', () => {
  const show = (expirationDate?: string, text = '') =>
    render(
      <LoyaltyOfferCard.DetailsModal
        isVisible
        title="Five lunches"
        {...{ expirationDate, text }}
        expirationDatePrefix="Until"
        onRequestClose={() => {}}
      />,
    );

  // A time after the date does not move the day. A date that cannot be read, or none, leaves the
  // line out.
  it.each([
    ['2025-12-31', 'Until 12/31'],
    ['2025-12-31T23:59:00', 'Until 12/31'],
    ['soon', undefined],
    [undefined, undefined],
  ])('end on the day that is meant: %s', (date, expiry) => {
    show(date);
    expect(screen.queryByText(/^Until/)?.textContent).toBe(expiry);
  });

  // The comma, the full stop and the brackets stay outside the links, and an address without a
  // scheme gets `https`. The last two links are not in the text; the modal adds them.
  it('link what they name, without the mark that ends the sentence, and pages of the company’s site', () => {
    show(undefined, 'Write to help@ostrel.example, or see www.ostrel.example/faq?a=1. (https://ostrel.example)');
    const links = screen.getAllByRole<HTMLAnchorElement>('link').map((link) => link.getAttribute('href'));
    expect(links).toEqual([
      'mailto:help@ostrel.example',
      'https://www.ostrel.example/faq?a=1',
      'https://ostrel.example',
      'https://www.ostrel.example/terms',
      'https://www.ostrel.example/rewards',
    ]);
  });
});
