/*
 * Checks which dressing choices are open to the guest, and which note explains them, by rendering
 * the real controls and reading the radio buttons by role. The first test runs a table of serving
 * conditions; the second follows portion limits through to the callback.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { IntlProvider } from 'react-intl';

import { CustomizationDetailsDressingMode, CustomizationDetailsDressingPortionV2 } from './dressingControls';

/**
 * No messages are passed, so the texts come from each defaultMessage. The patterns and radio names
 * below depend on that English wording.
 */
const renderTexts = (view: React.ReactElement) =>
  render(
    <IntlProvider locale="en-US" defaultLocale="en-US">
      {view}
    </IntlProvider>,
  );
/**
 * Gives one boolean per radio button in page order, true if disabled. Either form of marking
 * counts, the ARIA state or the native attribute.
 */
const getOptions = () =>
  screen
    .getAllByRole('radio')
    .map((option) => option.getAttribute('aria-disabled') === 'true' || option.matches('[disabled]'));

const pickup = {
  dressingMode: 'onTheSide' as const,
  isDressingModeChangeNotAllowed: false,
  hasNoSelectedDressing: false,
  isDelivery: false,
  isOutpost: false,
};
const notMixable = { ...pickup, isDressingModeChangeNotAllowed: true };

it.each([
  ['pickup, on the side', pickup, [false, false], null],
  ['pickup, mixed in', { ...pickup, dressingMode: 'mixedIn' as const }, [false, false], /within 15 minutes/],
  ['delivery', { ...notMixable, isDelivery: true }, [false, true], /delivery orders/],
  ['outpost', { ...notMixable, isOutpost: true }, [false, true], /outpost orders/],
  ['plate', notMixable, [false, true], /plates/],
  ['no dressing', { ...notMixable, hasNoSelectedDressing: true }, [true, true], null],
])('tells how a dressing can be served: %s', (_, conditions, areDisabled, note) => {
  renderTexts(
    <CustomizationDetailsDressingMode
      {...conditions}
      isDisabled={false}
      maxDressingsPortions={3}
      setDressingModeToOnTheSide={jest.fn()}
      setDressingModeToMixedIn={jest.fn()}
    />,
  );
  expect(getOptions()).toEqual(areDisabled);
  // The missing note is checked by the opening words that the freshness notes share, so a wrong
  // note of a different kind fails too.
  if (note) screen.getByText(note);
  else expect(screen.queryByText(/For optimal freshness/)).toBeNull();
});

it('offers the portions that other dressings leave', () => {
  const setDressingPortion = jest.fn();
  renderTexts(
    <CustomizationDetailsDressingPortionV2
      ingredient={{ id: '7', name: 'Caesar', asset: { url: '' } }}
      selectedPortion={1}
      maxPortions={3}
      remainingPortions={1}
      isDisabled={false}
      setDressingPortion={setDressingPortion}
    />,
  );
  // The dressing holds 1 portion and 1 remains, so 1 and 2 are open and 3 is disabled. Only the
  // click on 2 reaches the callback, since 1 is already selected.
  expect(getOptions()).toEqual([false, false, true]);
  for (const name of ['1 portion', '2 portions']) fireEvent.click(screen.getByRole('radio', { name }));
  expect(setDressingPortion.mock.calls).toEqual([['7', 2]]);
});
