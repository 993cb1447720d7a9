import { type Href, Link, useRouter } from 'expo-router';
import type { ReactNode } from 'react';
import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';

import { A11Y_SELECTORS, getA11ySelector } from '@/common/accessibility/a11ySelectors';
import { slugify } from '@/common/text/text';
import { triggerHapticFeedback } from '@/device/haptics/triggerHapticFeedback';
import { webOnlyStyles } from '@/device/platform/platform';
import { useContentfulContentTypeEntry } from '@/domain/content/contentEntries';
import type { CustomProductType } from '@/order-api/schemaTypes.generated';
import type { ButtonPalette } from '@/plinth/buttons';
import { useContainerSpacing } from '@/plinth/container';
import { getContentfulImageUrl } from '@/plinth/images';
import { ProductBannerCardWithOverlay } from '@/plinth/products';
import {
  Scrollspy,
  type ScrollspyNavItemProps,
  type ScrollspyNavProps,
  type ScrollspyScrollViewProps,
  type ScrollspyTargetProps,
} from '@/plinth/scrollspy';
import { HStack } from '@/plinth/stacks';
import { DisplayText } from '@/plinth/text';
import { theme, useResponsive } from '@/plinth/theme';
import type { ContentAsset } from '@/services/content/ContentClient';

import { MenuCategoryBadge } from './MenuCategoryBadge';
import { ProductCardArea } from './ProductCardArea';

/** The menu's dishes by category, and the navigation between the categories. */
export const MenuCategoriesGrid = {
  Nav: MenuCategoriesGridNav,
  NavItem: MenuCategoriesGridNavItem,
  Container: MenuCategoriesGridContainer,
  Category: MenuCategoriesGridCategory,
  CategoryHeading: MenuCategoriesGridCategoryHeading,
  ProductsStack: MenuCategoriesGridProductsStack,
  ProductCardLink: MenuCategoriesGridProductCardLink,
  ProductCardPressable: MenuCategoriesGridProductCardPressable,
  CustomProductCard: MenuCategoriesGridCustomProductCard,
};

type MenuCategoriesGridCategoryProps = ScrollspyTargetProps & {
  /** Keeps its place on the screen when dishes are added above it. */
  isAnchored?: boolean;
};

/** The part of the grid that belongs to one category. */
export function MenuCategoriesGridCategory({ isAnchored = false, style, ...props }: MenuCategoriesGridCategoryProps) {
  const paddingVertical = useResponsive().match([theme.spacing[6], theme.spacing[8]]);
  return <Scrollspy.Target {...props} style={[{ paddingVertical }, !isAnchored && unanchored, style]} />;
}

// While the list scrolls to a category, the browser must not adjust the position, too.
const unanchored = webOnlyStyles({ overflowAnchor: 'none' });

/** Scrolls through all categories. */
export function MenuCategoriesGridContainer({ style, ...props }: ScrollspyScrollViewProps) {
  return <Scrollspy.ScrollView {...props} style={[styles.list, style]} />;
}

const selector = getA11ySelector(A11Y_SELECTORS.MENU.NAV);

/** The strip of categories above the dishes. */
export function MenuCategoriesGridNav(props: ScrollspyNavProps) {
  const { isLG } = useResponsive().minWidth;
  const spacing = useContainerSpacing();
  // On the widest screens, the header already has the page's side spacing.
  return <Scrollspy.Nav stagePadding={isLG ? 0 : spacing} {...selector.props} {...props} />;
}

type MenuCategoriesGridNavItemProps = Omit<ScrollspyNavItemProps, 'children'> & {
  /** The category's name. */
  category: string;
};

export function MenuCategoriesGridNavItem({ category, ...props }: MenuCategoriesGridNavItemProps) {
  const { formatMessage } = useIntl();
  const label = { id: 'tKrtWx', defaultMessage: 'Scroll to the "{category}" category' };
  return (
    <Scrollspy.NavItem accessibilityLabel={formatMessage(label, { category })} {...props}>
      {category}
    </Scrollspy.NavItem>
  );
}

/** The dishes of a category. On a phone each is as wide as the screen. */
export function MenuCategoriesGridProductsStack({ children }: { children: ReactNode }) {
  const { match } = useResponsive();
  const spacing = useContainerSpacing();
  return (
    <View style={{ marginHorizontal: match([-spacing, 0]) }}>
      <HStack itemsPerRow={match([1, 2, 3, 4])} itemStyle={styles.cell}>
        {children}
      </HStack>
    </View>
  );
}

interface MenuCategoriesGridCustomProductCardProps {
  product: { slug: string; customType?: CustomProductType | null; outOfStock: boolean };
  generateHref: (productSlug: string) => Href;
}

/** A card for a bowl or a plate that guests compose themselves. */
export function MenuCategoriesGridCustomProductCard({
  product,
  generateHref,
}: MenuCategoriesGridCustomProductCardProps) {
  const router = useRouter();
  const { heading = '', body = '', buttonLabel, buttonPalette, ...look } = useCustomProductContent(product.customType);
  return (
    <ProductBannerCardWithOverlay
      {...look}
      title={heading}
      description={body}
      ctaLabel={buttonLabel}
      ctaPalette={buttonPalette}
      isDisabled={product.outOfStock}
      onCtaPress={() => router.navigate(generateHref(product.slug))}
    />
  );
}

interface MenuCategoriesGridProductCardPressableProps {
  productName: string;
  /** The button isn't disabled meanwhile, as a browser would take the focus away from it. */
  isLoading: boolean;
  /** The card's content, for a phone's screen reader. */
  description?: string;
  onPress: () => void;
  children: ReactNode;
}

/** A card that puts its dish into the bag. */
export function MenuCategoriesGridProductCardPressable({
  productName,
  description,
  ...props
}: MenuCategoriesGridProductCardPressableProps) {
  const { formatMessage } = useIntl();
  const label = { id: 'vN8ek+', defaultMessage: 'Add 1 {product_name} to your bag' };
  return (
    <ProductCardArea
      role="button"
      accessibilityLabel={formatMessage(label, { product_name: productName })}
      accessibilityHint={description}
      {...props}
    />
  );
}

interface MenuCategoriesGridCategoryHeadingProps {
  badge?: string;
  /** The category's name. */
  children: string;
}

export function MenuCategoriesGridCategoryHeading({ badge, children }: MenuCategoriesGridCategoryHeadingProps) {
  return (
    <View style={styles.row}>
      <DisplayText role="heading" aria-level={2} sizeMatch={['40']}>
        {children}
      </DisplayText>
      {badge ? <MenuCategoryBadge>{badge}</MenuCategoryBadge> : null}
    </View>
  );
}

interface BannerTexts {
  heading?: string;
  body?: string;
  buttonLabel?: string;
  buttonPalette?: ButtonPalette;
  textColor?: string;
  backgroundOverlayColor?: string;
}

interface BannerFields extends BannerTexts {
  backgroundImage?: ContentAsset;
}

/** The card that invites guests to compose a bowl or a plate: the brand's banner, or else a plain one. */
export function useCustomProductContent(
  customProductType: CustomProductType | null | undefined,
): BannerTexts & { backgroundImage?: string } {
  const { formatMessage } = useIntl();
  const width = useResponsive().match([720, 1024, 1440]);
  const { data } = useContentfulContentTypeEntry<BannerFields>({
    contentType: 'productBannerCard',
    tags: [`cyo_${customProductType ?? 'BOWL'}`.toLowerCase()],
  });
  if (!data) {
    return {
      heading: formatMessage({ id: 'dcJ1Im', defaultMessage: 'Create your own' }),
      body: formatMessage({
        id: 'ERr5+N',
        defaultMessage: 'Be your own chef and build your perfect salad, bowl or plate.',
      }),
      buttonLabel: formatMessage({ id: 'R/cTwU', defaultMessage: 'Get Started' }),
    };
  }
  const { backgroundImage, ...texts } = data.fields;
  const picture = backgroundImage?.fields.file?.url;
  const size = { fit: 'fill', q: 80, w: width, h: width / 2 };
  return { ...texts, backgroundImage: picture && getContentfulImageUrl(picture, size) };
}

interface MenuCategoriesGridProductCardLinkProps {
  href: Href;
  productName: string;
  /** When false, the card can't be pressed. */
  isNavigationEnabled: boolean;
  /** The card's content, for a phone's screen reader. */
  description?: string;
  onPress?: () => void;
  children: ReactNode;
}

/** A card that leads to the screen on which its dish is composed. */
export function MenuCategoriesGridProductCardLink({
  href,
  productName,
  isNavigationEnabled,
  description,
  onPress,
  children,
}: MenuCategoriesGridProductCardLinkProps) {
  const { formatMessage } = useIntl();
  if (!isNavigationEnabled) return <View style={styles.card}>{children}</View>;
  const label = { id: 'Bxwy0Z', defaultMessage: 'Navigate to "{product_name}" customization screen' };
  return (
    <Link href={href} asChild>
      <ProductCardArea
        testID={`${slugify(productName)}-product-card-pressable`}
        accessibilityLabel={formatMessage(label, { product_name: productName })}
        accessibilityHint={description}
        onPress={() => {
          triggerHapticFeedback();
          onPress?.();
        }}
      >
        {children}
      </ProductCardArea>
    </Link>
  );
}

const styles = StyleSheet.create({
  list: { flex: 1 },
  cell: { display: 'flex' },
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: theme.spacing[3],
    rowGap: theme.spacing[1],
    marginBottom: theme.spacing[5],
  },
  card: { flexGrow: 1, flexShrink: 1, width: '100%' },
});
