/*
 * Merges the brand's section with the fallback into the content that the home screen draws.
 * `getHomeContent` settles the theme first, since the phone's text colors follow from it, then
 * lets `getPicture` choose each picture, and lays the results over a copy of the fallback.
 */
import { PixelRatio } from 'react-native';

import { type ContentfulImageOptions, getContentfulImageUrl, type ImageSource } from '@/plinth/images';
import type { ContentAsset, ContentEntry } from '@/services/content/ContentClient';

import type { HomeContent } from './HomeContent';
import { heroThemes } from './heroThemes';

/** The brand's content for one kind of guest, such as a new one. */
export type HomeSection = ContentEntry<{
  eyebrowText: string;
  heroText: string;
  infoText: string;
  ctaText: string;
  ctaLoyalty: string;
  ctaDeepLink: string;
  themeXS: string;
  mainImageXs: ContentAsset;
  mainImageSm: ContentAsset;
}>;

/**
 * Read once, when the module loads. The cap limits the size of the download: a scale of 2 asks for
 * 766 by 1704 pixels, and 3.5 counts as 3, for 1149 by 2556.
 */
const pixelScale = Math.min(PixelRatio.get(), 3);
/** The size of a phone's screen. */
const optionsXS = { fm: 'webp', q: 90, w: 383 * pixelScale, h: 852 * pixelScale };
const optionsSM = { fm: 'webp', q: 90, w: 1920, h: 1080 };

type Picture = { source: ImageSource; text: string };

function getPicture(asset: ContentAsset | undefined, options: ContentfulImageOptions, fallback: Picture): Picture {
  const url = asset?.fields.file?.url;
  // Source and label fall back together, so the packaged picture is never described by the text of
  // a missing one.
  if (!url) return fallback;
  return { source: getContentfulImageUrl(url, options), text: asset.fields.description ?? fallback.text };
}

/** Reads a section's texts and pictures. The fallback replaces missing ones. */
export function getHomeContent(section: HomeSection | undefined, fallback: HomeContent): HomeContent {
  const fields = section?.fields;
  if (!fields) return fallback;
  // The name is free text from the brand. Anything but the two known themes becomes undefined, and
  // the texts then keep the fallback's colors.
  const themeXS = fields.themeXS === 'light' || fields.themeXS === 'dark' ? fields.themeXS : undefined;
  const colorXS = themeXS && heroThemes[themeXS].text;
  const pictureXS = getPicture(fields.mainImageXs, optionsXS, {
    source: fallback.mainImageXS,
    text: fallback.mainImageA11yXS,
  });
  const pictureSM = getPicture(fields.mainImageSm, optionsSM, {
    source: fallback.mainImageSM,
    text: fallback.mainImageA11ySM,
  });
  // The fallback goes first so that later fields replace it. A missing `infoText` becomes empty
  // instead, so the fallback's line doesn't show up beside the brand's own texts.
  return {
    ...fallback,
    eyebrowText: fields.eyebrowText ?? fallback.eyebrowText,
    heroText: fields.heroText ?? fallback.heroText,
    infoText: fields.infoText ?? '',
    ctaText: fields.ctaText ?? fallback.ctaText,
    ctaLoyalty: fields.ctaLoyalty ?? fallback.ctaLoyalty,
    ctaDeepLink: fields.ctaDeepLink ?? fallback.ctaDeepLink,
    themeXS,
    ...(colorXS && { eyebrowTextColorXS: colorXS, heroTextColorXS: colorXS, infoTextColorXS: colorXS }),
    mainImageXS: pictureXS.source,
    mainImageA11yXS: pictureXS.text,
    mainImageSM: pictureSM.source,
    mainImageA11ySM: pictureSM.text,
  };
}
