/*
 * Checks the sheet's sizes, the picture on a result card and the title over the other locations.
 * The size cases load a fresh copy of the module for each font scale, since its numbers are fixed
 * on load. The rest render inside the providers and look elements up by role, label or text. A
 * small counter component puts the notices stack into the page, where the last test can read it.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import type { ComponentProps } from 'react';
import { IntlProvider } from 'react-intl';

import { NoticeBannersStackProvider, useNoticeBannersStack } from '@/plinth/notices';
import { setWindowSize } from '@/plinth/theme/setWindowSize';

import { LocationResultCardImg } from './LocationResultCardImg';
import { LocationResultsOtherLocationsTitle } from './ResultsSheetParts';

afterEach(() => jest.restoreAllMocks());

it.each([
  [1, 88, [124, 160, 164], [168, 204, 202]],
  [1.3, 114, [150, 186, 190], [194, 230, 228]],
])('leaves room for texts that are %d times as large', (fontScale, picture, plain, withDisclosure) => {
  // Both modules come from one isolated registry, and the mock is set first: sizes reads the font
  // scale while it loads, so a later mock, or one on another copy of PixelRatio, would not reach
  // it.
  jest.isolateModules(() => {
    const { PixelRatio } = require('react-native');
    jest.spyOn(PixelRatio, 'getFontScale').mockReturnValue(fontScale);
    const sizes: typeof import('./sizes') = require('./sizes');
    expect(sizes.LOCATION_RESULTS_CARD_IMG_SIZE_XS).toBe(picture);
    const { DEFAULT, WITH_DISCLOSURE } = sizes.LOCATION_RESULTS_COLLAPSED_HEIGHT;
    // Object.values keeps the order in which the keys are written, so reordering them in sizes
    // fails here.
    expect([Object.values(DEFAULT), Object.values(WITH_DISCLOSURE)]).toEqual([plain, withDisclosure]);
  });
});

const photo = 'https://pictures.example/hudson.jpg';

it.each<[string, ComponentProps<typeof LocationResultCardImg>, string | undefined]>([
  ['a restaurant', { locationSearchType: 'pickup', locationName: 'Hudson', imageUrl: photo }, 'Hudson'],
  ['one without a name', { locationSearchType: 'pickup', imageUrl: photo }, 'Pickup location illustration'],
  ['one without a photo', { locationSearchType: 'pickup', locationName: 'Hudson' }, undefined],
  ['an address', { locationSearchType: 'delivery', locationName: 'Home' }, 'Delivery location illustration'],
])('has a picture of %s', (_, props, label) => {
  render(
    <IntlProvider locale="en-US" defaultLocale="en-US">
      <LocationResultCardImg {...props} />
    </IntlProvider>,
  );
  // With no element of role img this gives undefined. A picture that lacks its label would give
  // null and fail the third case.
  expect(screen.queryByRole('img')?.getAttribute('aria-label')).toBe(label);
});

const Notices = () => useNoticeBannersStack().map(({ text }) => text).length;

it('explains outposts on a phone, and nothing else', () => {
  setWindowSize(390);
  const draw = (channel: 'pickup' | 'outpost') => (
    <IntlProvider locale="en-US" defaultLocale="en-US">
      <NoticeBannersStackProvider>
        <LocationResultsOtherLocationsTitle otherLocationSearchType={channel} />
        <p>
          <Notices />
        </p>
      </NoticeBannersStackProvider>
    </IntlProvider>
  );
  const { rerender } = render(draw('pickup'));
  expect(screen.getByText('Ostrel locations')).toBeTruthy();
  expect(screen.queryByRole('button')).toBeNull();
  rerender(draw('outpost'));
  const hint = screen.getByRole('button', { name: /^An Outpost is a shared drop-off point/ });
  // The void drops the boolean that fireEvent.click returns, so act gets a callback without a
  // result.
  act(() => void fireEvent.click(hint));
  expect(screen.getByRole('paragraph').textContent).toBe('1');
});
