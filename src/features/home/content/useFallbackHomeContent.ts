/*
 * Builds the complete home content that applies where the brand has written nothing: translated
 * texts, packaged pictures and the colors that go with them. `getHomeContent` takes the result as
 * its `fallback`, returns it whole when there is no section, and otherwise fills gaps from it.
 */
import { useIntl } from 'react-intl';

import { theme } from '@/plinth/theme';

import type { HomeContent } from './HomeContent';
import { heroThemes } from './heroThemes';
import mainHomeHeroImageSM from './pictures/ot-salad-sm.jpg';
import mainHomeHeroImageXS from './pictures/ot-salad-xs.jpg';

/** Stands in for whatever the brand has not written. */
export function useFallbackHomeContent(): HomeContent {
  const { formatMessage } = useIntl();
  // One description serves both pictures, the phone's and the wide one.
  const imageText = formatMessage({
    id: 'home.hero.image',
    defaultMessage: 'An Ostrel bowl with its ingredients floating above it, against a deep green background.',
  });
  // The phone's text colors come from the light theme, to match `themeXS`. Change them together,
  // or the texts won't suit the header and the ground.
  return {
    eyebrowText: formatMessage({ id: 'home.hero.eyebrow', defaultMessage: 'Fan favorite' }),
    heroText: formatMessage({ id: 'home.hero.headline', defaultMessage: 'The Meadow Bowl' }),
    infoText: '',
    ctaText: formatMessage({ id: 'home.hero.order', defaultMessage: 'Order now' }),
    ctaLoyalty: formatMessage({ id: 'home.loyalty', defaultMessage: 'New! DI Roruvud' }),
    ctaDeepLink: '/menu',
    themeXS: 'light',
    eyebrowTextColorXS: heroThemes.light.text,
    heroTextColorXS: heroThemes.light.text,
    infoTextColorXS: heroThemes.light.text,
    eyebrowTextColorSM: theme.colors.DARK_KALE,
    heroTextColorSM: theme.colors.DARK_KALE,
    infoTextColorSM: theme.colors.DARK_KALE,
    mainImageXS: mainHomeHeroImageXS,
    mainImageA11yXS: imageText,
    mainImageSM: mainHomeHeroImageSM,
    mainImageA11ySM: imageText,
  };
}
