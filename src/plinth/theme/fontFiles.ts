import sansRegular from '@expo-google-fonts/encode-sans/400Regular/EncodeSans_400Regular.ttf';
import sansBold from '@expo-google-fonts/encode-sans/700Bold/EncodeSans_700Bold.ttf';
import condensedBold from '@expo-google-fonts/encode-sans-condensed/700Bold/EncodeSansCondensed_700Bold.ttf';
import narrowRegular from '@expo-google-fonts/encode-sans-semi-condensed/EncodeSansSemiCondensed_400Regular.ttf';
import narrowBold from '@expo-google-fonts/encode-sans-semi-condensed/EncodeSansSemiCondensed_700Bold.ttf';
import wideRegular from '@expo-google-fonts/encode-sans-semi-expanded/400Regular/EncodeSansSemiExpanded_400Regular.ttf';
import wideBold from '@expo-google-fonts/encode-sans-semi-expanded/700Bold/EncodeSansSemiExpanded_700Bold.ttf';
import serifLight from '@expo-google-fonts/fraunces/300Light/Fraunces_300Light.ttf';
import serifRegular from '@expo-google-fonts/fraunces/400Regular/Fraunces_400Regular.ttf';
import serifItalic from '@expo-google-fonts/fraunces/400Regular_Italic/Fraunces_400Regular_Italic.ttf';
import serifSemibold from '@expo-google-fonts/fraunces/600SemiBold/Fraunces_600SemiBold.ttf';
import serifSemiboldItalic from '@expo-google-fonts/fraunces/600SemiBold_Italic/Fraunces_600SemiBold_Italic.ttf';

import { FONTS, type FontName } from './fonts';

/** The file of each name. A family has the same file as its regular face, and some families share files. */
export const fontFiles: Readonly<Record<FontName, number | string>> = {
  [FONTS.OSTREL_SERIF]: serifRegular,
  [FONTS.OSTREL_SERIF_LIGHT]: serifLight,
  [FONTS.OSTREL_SERIF_REGULAR]: serifRegular,
  [FONTS.OSTREL_SANS]: sansRegular,
  [FONTS.OSTREL_SANS_REGULAR]: sansRegular,
  [FONTS.OSTREL_SANS_BOLD]: sansBold,
  [FONTS.OSTREL_SANS_TEXT]: sansRegular,
  [FONTS.OSTREL_SANS_TEXT_REGULAR]: sansRegular,
  [FONTS.OSTREL_SANS_TEXT_BOLD]: sansBold,
  [FONTS.OSTREL_SANS_NARROW]: narrowRegular,
  [FONTS.OSTREL_SANS_NARROW_REGULAR]: narrowRegular,
  [FONTS.OSTREL_SANS_NARROW_BOLD]: narrowBold,
  [FONTS.OSTREL_SANS_WIDE]: wideRegular,
  [FONTS.OSTREL_SANS_WIDE_REGULAR]: wideRegular,
  [FONTS.OSTREL_SANS_WIDE_BOLD]: wideBold,
  [FONTS.OSTREL_SANS_CONDENSED]: condensedBold,
  [FONTS.OSTREL_SANS_CONDENSED_BOLD]: condensedBold,
  [FONTS.OSTREL_DECO]: serifRegular,
  [FONTS.OSTREL_DECO_REGULAR]: serifRegular,
  [FONTS.OSTREL_DECO_REGULAR_ITALIC]: serifItalic,
  [FONTS.OSTREL_DECO_SEMIBOLD]: serifSemibold,
  [FONTS.OSTREL_DECO_SEMIBOLD_ITALIC]: serifSemiboldItalic,
};
