import type { ScrollViewInstance } from 'react-native';
import { useAnimatedRef, useScrollOffset } from 'react-native-reanimated';

import { useIsLoggedIn } from '@/domain/session/useIsLoggedIn';
import type { OrderChannel } from '@/domain/store/OrderChannel';
import { useTrackEffect } from '@/domain/telemetry/useTrackEffect';

import { MenuContentNavigationHeader } from '../../header/MenuContentNavigationHeader';
import type { ListedCategory } from '../ListedCategory';
import { MenuTopDownCategories } from './MenuTopDownCategories';

export interface MenuTopDownListProps {
  orderChannel: OrderChannel;
  locationName: string;
  categories: readonly ListedCategory[];
  /** By category id. */
  categoriesBadges: Readonly<Record<string, string>>;
}

interface Actions {
  onBack: () => void;
  onClose: () => void;
  onRecentOrdersPress: () => void;
  onCategoryPress: (slug: string) => void;
  onPictureLoad: (categoryId: string) => void;
}

const { Container, RecentOrdersButton, Item } = MenuTopDownCategories;

/** Lives as long as it is shown. */
export function MenuTopDownList({
  orderChannel,
  locationName,
  categories,
  categoriesBadges,
  onBack,
  onClose,
  onRecentOrdersPress,
  onCategoryPress,
  onPictureLoad,
}: MenuTopDownListProps & Actions) {
  const isLoggedIn = useIsLoggedIn();
  const list = useAnimatedRef<ScrollViewInstance>();
  const scrollOffsetSV = useScrollOffset(list);
  useTrackEffect('menu.top-down-categories.view');
  return (
    <>
      <MenuContentNavigationHeader
        testID="menu-content.top-down-categories-modal.navigation-header"
        orderChannel={orderChannel}
        locationName={locationName}
        safeAreaEdges={['top']}
        scrollOffsetSV={scrollOffsetSV}
        onBackBtnPressOverride={onBack}
        onCloseBtnPressOverride={onClose}
      />
      <Container ref={list}>
        {isLoggedIn && <RecentOrdersButton onPress={onRecentOrdersPress} />}
        {categories.map(({ id, slug, name, description, isCustom, products }) => {
          const pictureUrl = products[0]?.asset?.url;
          return (
            <Item.Pressable key={id} categoryId={slug} onPress={onCategoryPress}>
              {pictureUrl ? (
                <Item.Image source={pictureUrl} categoryId={id} isCustomCategory={isCustom} onLoad={onPictureLoad} />
              ) : null}
              <Item.DetailsContainer>
                <Item.Title badge={categoriesBadges[id]}>{name}</Item.Title>
                {description ? <Item.Description>{description}</Item.Description> : null}
              </Item.DetailsContainer>
            </Item.Pressable>
          );
        })}
      </Container>
    </>
  );
}
