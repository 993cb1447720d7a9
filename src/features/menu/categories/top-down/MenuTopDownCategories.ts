import { MenuTopDownCategoriesContainer } from './MenuTopDownCategoriesContainer';
import { MenuTopDownCategoriesItemDescription } from './MenuTopDownCategoriesItemDescription';
import { MenuTopDownCategoriesItemDetailsContainer } from './MenuTopDownCategoriesItemDetailsContainer';
import { MenuTopDownCategoriesItemImage } from './MenuTopDownCategoriesItemImage';
import { MenuTopDownCategoriesItemPressable } from './MenuTopDownCategoriesItemPressable';
import { MenuTopDownCategoriesItemTitle } from './MenuTopDownCategoriesItemTitle';
import { MenuTopDownCategoriesRecentOrdersButton } from './MenuTopDownCategoriesRecentOrdersButton';

/** With what a phone's menu begins: its categories, each with a picture. */
export const MenuTopDownCategories = {
  Container: MenuTopDownCategoriesContainer,
  RecentOrdersButton: MenuTopDownCategoriesRecentOrdersButton,
  Item: {
    Pressable: MenuTopDownCategoriesItemPressable,
    Image: MenuTopDownCategoriesItemImage,
    Title: MenuTopDownCategoriesItemTitle,
    Description: MenuTopDownCategoriesItemDescription,
    DetailsContainer: MenuTopDownCategoriesItemDetailsContainer,
  },
};
