import type { ScrollspyState } from '@/plinth/scrollspy';

import type { ListedCategory } from '../categories/ListedCategory';
import { MenuCategoriesGrid } from '../categories/MenuCategoriesGrid';

interface MenuContentNavProps extends Pick<ScrollspyState, 'activeTargetId' | 'navScrollViewRef'> {
  categories: readonly ListedCategory[];
  onPress: (targetId: string) => void;
}

export function MenuContentNav({ categories, activeTargetId, navScrollViewRef, onPress }: MenuContentNavProps) {
  return (
    <MenuCategoriesGrid.Nav ref={navScrollViewRef} testID="menu-content.categories-nav">
      {categories.map(({ id, name, slug }) => (
        <MenuCategoriesGrid.NavItem
          key={id}
          category={name}
          targetId={slug}
          isActive={slug === activeTargetId}
          navScrollViewRef={navScrollViewRef}
          onPress={onPress}
        />
      ))}
    </MenuCategoriesGrid.Nav>
  );
}
