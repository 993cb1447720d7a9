import { MenuCategoriesGridCategory } from './MenuCategoriesGridCategory';
import { MenuCategoriesGridCategoryHeading } from './MenuCategoriesGridCategoryHeading';
import { MenuCategoriesGridContainer } from './MenuCategoriesGridContainer';
import { MenuCategoriesGridCustomProductCard } from './MenuCategoriesGridCustomProductCard';
import { MenuCategoriesGridNav } from './MenuCategoriesGridNav';
import { MenuCategoriesGridNavItem } from './MenuCategoriesGridNavItem';
import { MenuCategoriesGridProductCardLink } from './MenuCategoriesGridProductCardLink';
import { MenuCategoriesGridProductCardPressable } from './MenuCategoriesGridProductCardPressable';
import { MenuCategoriesGridProductsStack } from './MenuCategoriesGridProductsStack';

/** The dishes of a menu by category, and the strip that leads from one category to the next. */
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
