/*
 * Lays out the dish page for phones as one scrolling column: a colored band with the dish, then
 * its ingredients, its nutrition and, if need be, a notice that it is unavailable. The navigation
 * header and the order button stay outside the scroll view. The scroll handler writes the offset
 * into a shared value, which the header reads to fade its backdrop. Header and band take their
 * colors from the same content fields, so they look like one surface while the page is at rest.
 */
import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedScrollHandler, useSharedValue } from 'react-native-reanimated';

import { keyboardScrolling } from '@/plinth/focus/keyboardScrolling';
import { ContentfulImage, FadeView, getContentfulImageUrl, Image } from '@/plinth/images';
import { BodyText } from '@/plinth/text';
import { theme } from '@/plinth/theme';
import type { ContentAsset } from '@/services/content/ContentClient';
import { Main } from '@/ui/page/PageWrapper';

import { IngredientHighlights } from '../parts/IngredientHighlights';
import { messages } from '../parts/messages';
import { ProductDetailsBannerSmall } from '../parts/ProductDetailsBanner';
import { ProductDetailsCta } from '../parts/ProductDetailsButton';
import { ProductDetailsContentBlock } from '../parts/ProductDetailsContentBlock';
import { ProductNutritionData } from '../parts/ProductNutritionData';
import {
  ProductDetailsSectionTitle,
  ProductDetailsText,
  ProductDetailsTitle,
  ProductDetailsUnavailableProduct,
} from '../parts/texts';
import {
  ProductDetailsNavigationHeader,
  useProductDetailsNavigationHeaderHeight,
} from './ProductDetailsNavigationHeader';
import type { ProductDetailsReadyProps } from './ProductDetailsReady';

/**
 * Leaves out the price and the location details, which this layout doesn't show.
 * ProductDetailsReady spreads its full props all the same, so at run time the omitted ones end up
 * in the rest object cta.
 */
type ProductDetailsReadyXSProps = Omit<
  ProductDetailsReadyProps,
  'productCost' | 'restaurantData' | 'deliveryDetailsData' | 'orderChannel' | 'locationName'
>;

/** On a phone: the dish on a colored band, with its ingredients below. */
export function ProductDetailsReadyXS({
  baseProduct,
  content,
  hasNoSelectedLocation,
  isUnavailableProduct,
  navigateBack,
  ...cta
}: ProductDetailsReadyXSProps) {
  const { formatMessage } = useIntl();
  // A shared value instead of state, because it changes with every scroll event and setting it
  // doesn't render the page again. The throttle of 16 milliseconds below allows about 60 events a
  // second.
  const scrollOffsetSV = useSharedValue(0);
  const onScroll = useAnimatedScrollHandler(({ contentOffset }) => scrollOffsetSV.set(contentOffset.y));
  const { ingredientHighlights, shouldShowNutritionInfoSection } = content;
  // The header comes before the scroll view in the tree and relies on its zIndex to stay on top.
  // It starts transparent only if the content has a background picture; otherwise it is opaque
  // from the start, in the band's own color.
  return (
    <FadeView show duration={theme.transitions.long} style={styles.page}>
      <ProductDetailsNavigationHeader
        title={content.screenTitle || formatMessage(messages.screenTitle)}
        foregroundColor={content.mobileHeaderForegroundColor}
        backgroundColor={content.mobileHeaderBackgroundColor}
        isTransparentAtRest={content.mobileHeaderBackgroundImage !== undefined}
        scrollOffsetSV={scrollOffsetSV}
        closeButtonA11yLabel={formatMessage(messages.goBack)}
        onCloseButtonPress={navigateBack}
      />
      <Animated.ScrollView
        {...keyboardScrolling}
        scrollEventThrottle={16}
        onScroll={onScroll}
        contentContainerStyle={styles.content}
      >
        <Main>
          <ProductDetailsHeaderSmall baseProduct={baseProduct} content={content} />
          {ingredientHighlights.length > 0 && (
            <ProductDetailsContentBlock withBorder>
              <ProductDetailsSectionTitle>
                {content.ingredientHighlightsTitle || formatMessage(messages.ingredientHighlightsTitle)}
              </ProductDetailsSectionTitle>
              <IngredientHighlights ingredients={ingredientHighlights} />
            </ProductDetailsContentBlock>
          )}
          {shouldShowNutritionInfoSection && (
            <ProductDetailsContentBlock>
              <ProductDetailsSectionTitle>
                {content.nutritionInfoTitle || formatMessage(messages.nutritionInfoTitle)}
              </ProductDetailsSectionTitle>
              <ProductNutritionData baseProduct={baseProduct} />
            </ProductDetailsContentBlock>
          )}
          {isUnavailableProduct && (
            <ProductDetailsContentBlock>
              <ProductDetailsUnavailableProduct />
            </ProductDetailsContentBlock>
          )}
        </Main>
      </Animated.ScrollView>
      <ProductDetailsCta
        {...cta}
        canOrder={!isUnavailableProduct && !hasNoSelectedLocation}
        hasNoSelectedLocation={hasNoSelectedLocation}
      />
    </FadeView>
  );
}

/** The dish beside its name. Before the page scrolls, the navigation header is on the same band. */
function ProductDetailsHeaderSmall({
  baseProduct,
  content,
}: Pick<ProductDetailsReadyProps, 'baseProduct' | 'content'>) {
  // The navigation header is absolutely positioned and takes up no space. Without this padding,
  // the top of the band's texts would lie beneath it.
  const paddingTop = useProductDetailsNavigationHeaderHeight();
  // These fallbacks, white on kale, repeat the defaults of ProductDetailsNavigationHeader. Change
  // them together, or the header and the band will differ for a dish that has no colors of its
  // own.
  const color = content.mobileHeaderForegroundColor || theme.colors.WHITE;
  const backgroundColor = content.mobileHeaderBackgroundColor || theme.colors.KALE;
  // An asset may come without a file. The address is then undefined, and the band shows its plain
  // color.
  const backgroundUrl = content.mobileHeaderBackgroundImage?.fields.file?.url;
  const { name, description } = baseProduct;
  // The dish's own description stands in for a missing subheading beside the picture, while the
  // description from the content gets a line of its own below. The nutritionist appears only when
  // there are both a photo and a title.
  return (
    <View style={[styles.band, { paddingTop, backgroundColor }]}>
      {backgroundUrl ? (
        <Image source={getContentfulImageUrl(backgroundUrl, bandPicture)} style={StyleSheet.absoluteFill} />
      ) : null}
      <View style={styles.row}>
        <View style={styles.texts}>
          <ProductDetailsTitle color={color}>{name}</ProductDetailsTitle>
          <ProductDetailsText color={color}>{content.subheading || description}</ProductDetailsText>
        </View>
        <ProductDetailsBannerSmall baseProduct={baseProduct} />
      </View>
      {content.description ? <ProductDetailsText color={color}>{content.description}</ProductDetailsText> : null}
      {content.nutritionistPhoto && content.nutritionistTitle ? (
        <ProductDetailsNutritionist
          photo={content.nutritionistPhoto}
          title={content.nutritionistTitle}
          logo={content.nutritionistLogo}
          logoWidth={content.nutritionistLogoWidth}
          logoHeight={content.nutritionistLogoHeight}
          foregroundColor={color}
        />
      ) : null}
    </View>
  );
}

/**
 * The picture is requested 400 pixels wide whatever the width of the phone, and its box then
 * covers the whole band.
 */
const bandPicture = { w: 400, fit: 'fill', f: 'top' };

interface ProductDetailsNutritionistProps {
  photo: ContentAsset;
  title: string;
  /**
   * When a logo is passed, a line is drawn under the title to set the two apart.
   */
  logo?: ContentAsset;
  /**
   * The size in the layout, 70 by 15 by default. The file is requested at twice the width, here 2
   * * 70 = 140 pixels, to stay sharp on dense screens, and "contain" fits it into the box without
   * distortion.
   */
  logoWidth?: number;
  logoHeight?: number;
  foregroundColor: string;
}

/** The person who composed the dish. */
function ProductDetailsNutritionist({
  photo,
  title,
  logo,
  logoWidth = 70,
  logoHeight = 15,
  foregroundColor,
}: ProductDetailsNutritionistProps) {
  // The asset's title serves as the photo's alternative text. It is renamed because the title prop
  // is the visible line next to the photo.
  const { file, title: name } = photo.fields;
  const logoUrl = logo?.fields.file?.url;
  return (
    <View style={styles.nutritionist}>
      {file?.url ? (
        <ContentfulImage
          baseUrl={file.url}
          options={photoSize}
          alt={name}
          style={[styles.photo, { borderColor: foregroundColor }]}
        />
      ) : null}
      <View style={styles.credit}>
        <View style={logo && [styles.underlined, { borderBottomColor: foregroundColor }]}>
          <BodyText sizeMatch={['14']} style={{ color: foregroundColor }}>
            {title}
          </BodyText>
        </View>
        {logoUrl ? (
          <ContentfulImage
            baseUrl={logoUrl}
            options={{ w: 2 * logoWidth, fit: 'scale' }}
            alt={logo?.fields.title}
            contentFit="contain"
            style={{ width: logoWidth, height: logoHeight }}
          />
        ) : null}
      </View>
    </View>
  );
}

/**
 * One size for the box, the corner radius and the requested file, so that they change together.
 */
const PHOTO_SIZE = 40;

/**
 * Asks for a square, which suits the round frame whatever the shape of the original. This has to
 * stand after PHOTO_SIZE, which it reads as soon as the module loads.
 */
const photoSize = { w: PHOTO_SIZE, h: PHOTO_SIZE, fit: 'fill' };

/**
 * The band's top padding and its colors aren't here, because they depend on the device's insets
 * and on the content and are known only while rendering.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: theme.colors.CREAM },
  // Leaves space at the end for the floating button.
  content: { paddingBottom: theme.spacing[35] },
  band: {
    gap: theme.spacing[4],
    paddingHorizontal: theme.spacing[6],
    paddingBottom: theme.spacing[6],
    overflow: 'hidden',
  },
  row: { flexDirection: 'row', gap: theme.spacing[1] },
  texts: { flex: 1, gap: theme.spacing[6], paddingTop: theme.spacing[8] },
  nutritionist: { flexDirection: 'row', alignItems: 'center', gap: theme.spacing[4] },
  photo: { width: PHOTO_SIZE, height: PHOTO_SIZE, borderRadius: PHOTO_SIZE, borderWidth: 1 },
  credit: { flexShrink: 1, alignItems: 'flex-start', gap: theme.spacing[2] },
  underlined: { paddingBottom: theme.spacing[2], borderBottomWidth: 1 },
});
