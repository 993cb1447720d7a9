import { useIsFocused } from 'expo-router';

import { useContentfulContentTypeEntry } from '@/domain/content/useContentfulContentTypeEntry';
import { getCaloriesOverrides } from '@/domain/menu/getCaloriesOverrides';
import { getCategoriesBadges } from '@/domain/menu/getCategoriesBadges';

interface MenuScreenFields {
  categoriesBadges: unknown;
  caloriesOverrides: unknown;
}

/** What the brand adds to all menus. There is nothing of it until it is known. */
export function useMenuContent() {
  const isFocused = useIsFocused();
  const { data } = useContentfulContentTypeEntry<MenuScreenFields>({
    contentType: 'orderMenuScreenContent',
    pause: !isFocused,
  });
  return {
    categoriesBadges: getCategoriesBadges(data?.fields.categoriesBadges),
    caloriesOverrides: getCaloriesOverrides(data?.fields.caloriesOverrides),
  };
}
