/*
 * Lays out the dish page for wide screens as two equal columns, with pictures on the left and
 * texts on the right that scroll by themselves. The outer component uses up the location props and
 * the back action and hands the rest to Details, which fills the right column. Details also holds
 * the state of the tabs, because its summary line depends on the open tab: the nutrition figures
 * appear in the summary unless the nutrition tab is showing them.
 */
import { useIntl } from 'react-intl';
import { ScrollView, StyleSheet, View } from 'react-native';

import { useFormatPrice } from '@/common/money/useFormatPrice';
import { useProductMicroNutritionData } from '@/domain/menu/nutrition/useProductNutritionData';
import { useTelemetry } from '@/domain/telemetry/telemetry';
import { MenuContentHeader } from '@/features/menu/header/MenuContentHeader';
import { IconLink } from '@/plinth/icons';
import { FadeView } from '@/plinth/images';
import { useKeptInView } from '@/plinth/notices';
import { BodyText } from '@/plinth/text';
import { theme, useResponsive } from '@/plinth/theme';
import { AppFooter, Main } from '@/ui/page/PageWrapper';

import { ProductDetailsCarousel } from '../carousel/ProductDetailsCarousel';
import { useProductDetailsCarouselItems } from '../carousel/useProductDetailsCarouselItems';
import { messages } from '../parts/messages';
import { ProductDetailsBannerLarge } from '../parts/ProductDetailsBanner';
import { ProductDetailsCta } from '../parts/ProductDetailsButton';
import { ProductDetailsContentBlock } from '../parts/ProductDetailsContentBlock';
import { ProductDetailsText, ProductDetailsTitle, ProductDetailsUnavailableProduct } from '../parts/texts';
import type { ProductDetailsReadyProps } from './ProductDetailsReady';
import { ProductDetailsTabs, useProductDetailsTabs } from './ProductDetailsTabs';

/** On wide screens: the dish's pictures and films, with the texts beside them. */
export function ProductDetailsReadySM({
  restaurantData,
  deliveryDetailsData,
  orderChannel,
  locationName,
  navigateBack,
  ...details
}: ProductDetailsReadyProps) {
  const { formatMessage } = useIntl();
  const { track } = useTelemetry();
  const { match } = useResponsive();
  // These are read from the rest object without being taken out of it, so they still reach Details
  // through the spread.
  const { baseProduct, content, navigateToLocationSearch } = details;
  const backButton = useKeptInView();
  // An empty list puts the large banner in the place of the carousel.
  const { carouselItems } = useProductDetailsCarouselItems({ baseProduct, carousel: content.carousel });
  return (
    <FadeView show duration={theme.transitions.long} style={styles.page}>
      <ScrollView contentContainerStyle={styles.content}>
        {restaurantData && (
          <MenuContentHeader
            compact
            {...{ restaurantData, deliveryDetailsData, orderChannel, locationName }}
            changeLocation={navigateToLocationSearch}
            onContactUs={() => track('product-details.contact-us')}
          />
        )}
        <Main style={[styles.columns, { minHeight: match([undefined, '90%', '90%', 900]) }]}>
          <View style={[styles.column, styles.media]}>
            <View ref={backButton} style={styles.backButton}>
              <IconLink
                name="IconArrowLeft"
                palette="dark-kale"
                iconSize={24}
                width={BACK_SIZE}
                height={BACK_SIZE}
                accessibilityLabel={formatMessage(messages.goBack)}
                onPress={navigateBack}
              />
            </View>
            {carouselItems.length > 0 ? (
              <ProductDetailsCarousel items={carouselItems} />
            ) : (
              <ProductDetailsBannerLarge baseProduct={baseProduct} />
            )}
          </View>
          <View style={styles.column}>
            {/* Only the texts scroll, so that the dish stays in view. */}
            <ScrollView showsVerticalScrollIndicator={false} style={StyleSheet.absoluteFill}>
              <Details {...details} />
            </ScrollView>
          </View>
        </Main>
        <AppFooter />
      </ScrollView>
    </FadeView>
  );
}

/**
 * Leaves out the props that the outer component takes for itself. A prop newly added to
 * ProductDetailsReadyProps arrives in Details, and from there in the button's props, unless it is
 * named here or destructured on the way.
 */
type DetailsProps = Omit<
  ProductDetailsReadyProps,
  'restaurantData' | 'deliveryDetailsData' | 'orderChannel' | 'locationName' | 'navigateBack'
>;

/**
 * Creates the order button once and places it by width: beside the title from MD up, else below
 * the texts. The rest object cta holds what the button needs, namely hasNoSelectedLocation,
 * isAddingToBag, navigateToLocationSearch and onAddToBag.
 */
function Details({ baseProduct, productCost, content, isUnavailableProduct, ...cta }: DetailsProps) {
  const { isMD } = useResponsive().minWidth;
  const { ingredientHighlights, shouldShowNutritionInfoSection } = content;
  const tabs = useProductDetailsTabs({ hasIngredientHighlights: ingredientHighlights.length > 0 });
  // The active tab alone isn't enough, since nutrition is also the starting tab of a dish without
  // highlights. If its section isn't offered, no nutrition panel is open and the summary has to
  // stay.
  const isNutritionShown = tabs.isNutritionTabActive && shouldShowNutritionInfoSection;
  const nutrition = useProductMicroNutritionData({ baseProduct });
  // Keeps the figures from appearing twice. Entries of 540 with the short label "cal" and 30 with
  // "g protein" are joined to "540 cal  |  30 g protein", and an entry without a short label uses
  // its full one. The dot before them needs both a price and a summary, so neither is ever left
  // with a loose separator.
  const hasNutritionSummary = !isNutritionShown && nutrition.length > 0;

  // Ordering takes both a dish that the store can sell and a chosen location. The button also gets
  // hasNoSelectedLocation by itself through cta, so it receives the reason as well as the result.
  const button = <ProductDetailsCta {...cta} canOrder={!isUnavailableProduct && !cta.hasNoSelectedLocation} />;
  return (
    <>
      <ProductDetailsContentBlock withBorder>
        {isUnavailableProduct && <ProductDetailsUnavailableProduct />}
        <View style={styles.heading}>
          <View style={styles.title}>
            <ProductDetailsTitle color={theme.colors.KALE}>{baseProduct.name}</ProductDetailsTitle>
          </View>
          {isMD && button}
        </View>
        {content.subheading ? (
          <ProductDetailsText color={theme.colors.BLACK}>{content.subheading}</ProductDetailsText>
        ) : null}
        <ProductDetailsText color={theme.colors.BLACK}>
          {content.description || baseProduct.description}
        </ProductDetailsText>
        {(productCost !== undefined || hasNutritionSummary) && (
          <ProductDetailsText color={theme.colors.BLACK}>
            {productCost !== undefined && <ProductDetailsCost costInCents={productCost} />}
            {productCost !== undefined && hasNutritionSummary && (
              <BodyText bold sizeMatch={['18']}>
                {'    •    '}
              </BodyText>
            )}
            {hasNutritionSummary && (
              <BodyText sizeMatch={['18']} style={styles.summary}>
                {nutrition.map(({ value, label, labelShort = label }) => `${value} ${labelShort}`).join('  |  ')}
              </BodyText>
            )}
          </ProductDetailsText>
        )}
        {!isMD && button}
      </ProductDetailsContentBlock>
      <ProductDetailsTabs tabs={tabs} baseProduct={baseProduct} content={content} />
    </>
  );
}

/**
 * The caller compares the price with undefined instead of testing for truth, so a price of 0 is
 * shown too.
 */
function ProductDetailsCost({ costInCents }: { costInCents: number }) {
  const formatPrice = useFormatPrice();
  return (
    <BodyText bold sizeMatch={['18']}>
      {formatPrice(costInCents)}
    </BodyText>
  );
}

/**
 * The link's width and height, and the corner radius of its wrapper. A radius of 20, half the
 * side, would already make the cream backdrop round.
 */
const BACK_SIZE = 40;

/**
 * The right column's scroll view is absolutely positioned and so adds nothing to the height of the
 * row. Long texts therefore scroll inside the column instead of stretching it, and the height
 * comes from the media column and the row's minimum height. The zIndex keeps the back button above
 * the pictures, which come after it in the tree.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: theme.colors.CREAM },
  content: { flexGrow: 1 },
  columns: {
    flexGrow: 1,
    flexDirection: 'row',
    borderBottomWidth: 1,
    borderBottomColor: theme.colors.DARK_KALE,
  },
  column: { flex: 1, width: '50%' },
  media: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRightWidth: 1,
    borderRightColor: theme.colors.DARK_KALE,
  },
  backButton: {
    position: 'absolute',
    top: theme.spacing[5],
    left: theme.spacing[6],
    zIndex: 2,
    borderRadius: BACK_SIZE,
    backgroundColor: theme.colors.CREAM,
  },
  heading: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: theme.spacing[4] },
  title: { flexShrink: 1 },
  summary: { color: theme.colors.OPACITY.DARK_KALE.DARKER },
});
