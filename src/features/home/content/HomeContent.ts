import type { ImageSource } from '@/plinth/images';

import type { heroThemes } from './heroThemes';

/** What the top of the home screen says and shows. */
export interface HomeContent {
  /** The small line above the headline. */
  eyebrowText: string;
  heroText: string;
  /** Empty when there is none. */
  infoText: string;
  ctaText: string;
  /** The label of the button to the rewards, for a customer without points. */
  ctaLoyalty: string;
  ctaDeepLink: string;
  /** Whether the texts over the phone's picture are light or dark. */
  themeXS?: keyof typeof heroThemes;
  eyebrowTextColorXS: string;
  heroTextColorXS: string;
  infoTextColorXS: string;
  eyebrowTextColorSM: string;
  heroTextColorSM: string;
  infoTextColorSM: string;
  mainImageXS: ImageSource;
  mainImageA11yXS: string;
  mainImageSM: ImageSource;
  mainImageA11ySM: string;
}
