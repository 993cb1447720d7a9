/*
 * Tests how `getHomeContent` merges a section written by the brand with the fallback. The cases
 * cover a missing section, empty and missing fields, known and unknown themes, and pictures with
 * and without a file.
 */
import { theme } from '@/plinth/theme';

import { getHomeContent } from './getHomeContent';
import type { HomeContent } from './HomeContent';

const { CREAM, DARK_KALE } = theme.colors;

const fallback = {
  eyebrowText: 'Fan favorite',
  heroText: 'The Meadow Bowl',
  infoText: '',
  ctaText: 'Order now',
  ctaDeepLink: '/menu',
  themeXS: 'light',
  heroTextColorXS: CREAM,
  heroTextColorSM: DARK_KALE,
  mainImageXS: 1,
  mainImageA11yXS: 'A bowl',
  mainImageSM: 2,
  mainImageA11ySM: 'A bowl',
} as HomeContent;

it('takes what the brand has written, and the rest from the fallback', () => {
  expect(getHomeContent(undefined, fallback)).toBe(fallback);
  // An empty link counts as written and replaces the fallback's; only missing fields are filled
  // in. The theme is the exception: when missing, it becomes undefined.
  const section = { fields: { heroText: 'Soup', ctaDeepLink: '' } };
  expect(getHomeContent(section, fallback)).toEqual({
    ...fallback,
    heroText: 'Soup',
    ctaDeepLink: '',
    themeXS: undefined,
  });
});

it.each([
  ['light', 'light', CREAM],
  ['dark', 'dark', DARK_KALE],
  ['purple', undefined, CREAM],
])('writes on the phone picture of the theme %s as on a %s one', (name, themeXS, heroTextColorXS) => {
  expect(getHomeContent({ fields: { themeXS: name } }, fallback)).toMatchObject({
    themeXS,
    heroTextColorXS,
    heroTextColorSM: DARK_KALE,
  });
});

it('asks for pictures in the size of the screen, and shows the packaged one for a picture without a file', () => {
  // Without a description, the picture keeps the fallback's label. The expected width of 383 is
  // the phone's width at a pixel scale of 1.
  const mainImageXs = { fields: { file: { url: '//images.example/bowl.png' } } };
  const mainImageSm = { fields: { description: 'Not uploaded yet', file: {} } };
  expect(getHomeContent({ fields: { mainImageXs, mainImageSm } }, fallback)).toMatchObject({
    mainImageXS: 'https://images.example/bowl.png?q=90&fm=webp&w=383&h=852',
    mainImageA11yXS: 'A bowl',
    mainImageSM: 2,
    mainImageA11ySM: 'A bowl',
  });
});
