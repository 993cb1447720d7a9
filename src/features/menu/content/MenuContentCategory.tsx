import type { Href } from 'expo-router';
import { type ReactNode, useDeferredValue } from 'react';

import { A11Y_SELECTORS, useA11ySelector } from '@/common/accessibility/a11ySelectors';
import { ProductCardV2 } from '@/plinth/products';
import type { ScrollspyTargetProps } from '@/plinth/scrollspy';
import { HStack } from '@/plinth/stacks';
import { useResponsive } from '@/plinth/theme';

import type { ListedCategory } from '../categories/ListedCategory';
import { MenuCategoriesGrid } from '../categories/MenuCategoriesGrid';
import type { MenuProduct } from '../products/MenuProduct';

export interface MenuContentCategoryProps
  extends Pick<ScrollspyTargetProps, 'measureCoordinates' | 'deregisterTarget'> {
  category: ListedCategory;
  /** The category's index on the menu. */
  index: number;
  /** Whether the menu opens at this category. */
  isFirstSeen: boolean;
  badge?: string;
  /** Shown above the heading. */
  info?: ReactNode;
  generateHref: (productSlug: string) => Href;
  renderProduct: (product: MenuProduct) => ReactNode;
}

/** The dishes of a category. Dishes that guests compose themselves have a card as wide as the page. */
export function MenuContentCategory({
  category: { name, slug, isCustom, products },
  index,
  isFirstSeen,
  badge,
  info,
  generateHref,
  renderProduct,
  ...spy
}: MenuContentCategoryProps) {
  const { match } = useResponsive();
  // The first category in view is drawn at once. The others follow in the background, into reserved space.
  const isDrawn = useDeferredValue(true, isFirstSeen);
  const selector = useA11ySelector(A11Y_SELECTORS.MENU.CATEGORIES_GRID.CATEGORY.CONTAINER, {
    group: name.toLowerCase(),
    index,
  });
  const section = { targetId: slug, isAnchored: isFirstSeen, ...selector.props, ...spy };
  if (!isCustom) {
    return (
      <MenuCategoriesGrid.Category {...section}>
        {info}
        <MenuCategoriesGrid.CategoryHeading badge={badge}>{name}</MenuCategoriesGrid.CategoryHeading>
        <MenuCategoriesGrid.ProductsStack>
          {products.map((product) =>
            isDrawn ? (
              renderProduct(product)
            ) : (
              <ProductCardV2.Container key={product.id} style={{ minHeight: match(USUAL_CARD_HEIGHTS) }} />
            ),
          )}
        </MenuCategoriesGrid.ProductsStack>
      </MenuCategoriesGrid.Category>
    );
  }
  const customProducts = products.filter((product) => product.isCustom);
  if (customProducts.length === 0) return null;
  return (
    <MenuCategoriesGrid.Category {...section}>
      <HStack itemsPerRow={customProducts.length > 1 ? match([1, 1, 2]) : 1}>
        {customProducts.map((product) => (
          <MenuCategoriesGrid.CustomProductCard key={product.id} product={product} generateHref={generateHref} />
        ))}
      </HStack>
    </MenuCategoriesGrid.Category>
  );
}

/** The height of most dishes' cards, on phones and on wider screens. */
export const USUAL_CARD_HEIGHTS = [567, 587] as const;
