import { useIsFocused, useLocalSearchParams, useRouter } from 'expo-router';
import { useState } from 'react';
import { useIntl } from 'react-intl';
import { StyleSheet } from 'react-native';

import { A11Y_SELECTORS, getA11ySelector } from '@/common/accessibility/a11ySelectors';
import { useBagCount } from '@/domain/cart/useCart';
import { useContentfulContentTypeEntry } from '@/domain/content/contentEntries';
import { useDietaryPreferencesState } from '@/domain/dietary-preferences/dietaryPreferencesState';
import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import { getCaloriesOverrides } from '@/domain/menu/caloriesOverrides';
import { getCategoriesBadges, getListedCategories, ORDER_AGAIN_TARGET_ID } from '@/domain/menu/listedCategories';
import { useMenuContentNavigation } from '@/domain/navigation/useMenuContentNavigation';
import { useTelemetry } from '@/domain/telemetry/telemetry';
import {
  MenuContentDietaryPreferencesModal,
  useMenuContentDietaryPreferencesModal,
} from '@/features/dietary-preferences/MenuContentDietaryPreferencesModal';
import { BagIcon, type ButtonProps } from '@/plinth/buttons';
import { Container } from '@/plinth/container';
import { FadeView } from '@/plinth/images';
import { type ScrollspyState, useScrollspy } from '@/plinth/scrollspy';
import { theme, useResponsive } from '@/plinth/theme';
import { FloatingButtons } from '@/ui/floating-buttons/FloatingButtons';
import { AppFooter, Main } from '@/ui/page/PageWrapper';

import type { ListedCategory } from '../categories/ListedCategory';
import { MenuCategoriesGrid } from '../categories/MenuCategoriesGrid';
import { MenuContentTopDownModal } from '../categories/top-down/MenuContentTopDownModal';
import { MenuContentHeader } from '../header/MenuContentHeader';
import { MenuContentNavigationHeader } from '../header/MenuContentNavigationHeader';
import { MenuReorderRail } from '../order-again/MenuReorderRail';
import type { RailLineItem } from '../order-again/useMenuReorderRailOrders';
import { MenuOnlineOrderingUnavailable as Unavailable } from '../unavailable/MenuOnlineOrderingUnavailable';
import { MenuContentCategories } from './MenuContentCategories';
import { MenuVisit } from './MenuVisit';
import type { OpenMenu } from './OpenMenu';

const headerSelector = getA11ySelector(A11Y_SELECTORS.MENU.LOCATION_HEADER);

/** An open menu. */
export function Content({ recentLineItems, ...menu }: OpenMenu & { recentLineItems: readonly RailLineItem[] }) {
  const { restaurantData: restaurant, deliveryDetailsData, orderChannel, locationName } = menu;
  const { track } = useTelemetry();
  const { isXS } = useResponsive().currentBreakpoint;
  const { categoriesBadges, caloriesOverrides } = useMenuContent();
  const { hasOpenedDietaryPreferences, setHasOpenedDietaryPreferencesState } = useDietaryPreferencesState();
  const dietaryPreferences = useMenuContentDietaryPreferencesModal();
  const topDown = useTopDownCategories();

  const categories = getListedCategories(restaurant.menu.categories);
  const { defaultActiveTargetId, changeLocation, generateCustomizationHref } = useMenuContentNavigation({
    restaurantSlug: restaurant.slug,
    orderChannel,
    deliveryDetailsData,
  });
  const hasReorderRail = recentLineItems.length > 0;
  const firstSeenSlug = defaultActiveTargetId ?? (hasReorderRail ? ORDER_AGAIN_TARGET_ID : categories[0]?.slug);
  const spy = useScrollspy({ defaultTargetId: firstSeenSlug });
  const jump = (slug: string) => {
    spy.scrollTo(slug);
    const tabName = categories.find((category) => category.slug === slug)?.name ?? slug;
    track('menu.jump_nav', { id: restaurant.slug, tabName });
  };

  return (
    <>
      <MenuVisit {...menu} />
      <Unavailable.Covered isCovered={!restaurant.isAcceptingOrders}>
        <MenuContentNavigationHeader
          orderChannel={orderChannel}
          locationName={locationName}
          onBackBtnPressOverride={topDown.isOffered && !topDown.isVisible ? topDown.show : undefined}
        />
        <MenuContentHeader
          restaurantData={restaurant}
          menuGridScrollOffsetSV={spy.scrollOffset}
          onContactUs={() => track('menu.contact_us')}
          {...{ deliveryDetailsData, orderChannel, locationName }}
          {...headerSelector.props}
        >
          <MenuContentNav
            categories={categories}
            hasReorderRail={hasReorderRail}
            activeTargetId={spy.activeTargetId}
            navScrollViewRef={spy.navScrollViewRef}
            onPress={jump}
          />
        </MenuContentHeader>
        <MenuCategoriesGrid.Container
          ref={spy.scrollViewRef}
          testID="menu-content.categories-container"
          onLayout={spy.onScrollViewLayout}
          onContentSizeChange={spy.onScrollViewContentSizeChange}
        >
          <Main style={isXS && styles.aboveBagButton}>
            <Container>
              <MenuContentCategories
                outpostHours={orderChannel === 'outpost' ? restaurant.hours?.formatted : undefined}
                onDietaryPreferencesPress={
                  hasOpenedDietaryPreferences ? undefined : dietaryPreferences.showDietaryPreferencesModal
                }
                reorderRail={
                  hasReorderRail && (
                    <MenuReorderRail
                      lineItems={recentLineItems}
                      restaurant={restaurant}
                      deliveryDetails={deliveryDetailsData}
                    />
                  )
                }
                restaurantSlug={restaurant.slug}
                deliveryDetails={deliveryDetailsData}
                generateHref={generateCustomizationHref}
                imageFetchingPriority={topDown.isVisible ? 'low' : 'normal'}
                measureCoordinates={spy.measureCoordinates}
                deregisterTarget={spy.deregisterTarget}
                {...{ categories, firstSeenSlug, categoriesBadges, caloriesOverrides }}
              />
            </Container>
          </Main>
          {!isXS && <AppFooter />}
        </MenuCategoriesGrid.Container>
        <MenuContentBagButton />
      </Unavailable.Covered>
      {!restaurant.isAcceptingOrders && (
        <Unavailable.Container>
          <Unavailable.Dialog>
            <Unavailable.Message message={restaurant.notAcceptingOrdersReason} />
            <Unavailable.Button onPress={changeLocation} />
          </Unavailable.Dialog>
        </Unavailable.Container>
      )}
      {topDown.isOffered && restaurant.isAcceptingOrders && (
        <MenuContentTopDownModal
          isVisible={topDown.isVisible}
          hideModal={topDown.hide}
          onCategoryPress={(slug) => spy.scrollTo(slug, { animated: false })}
          recentOrdersTargetId={hasReorderRail ? ORDER_AGAIN_TARGET_ID : undefined}
          {...{ orderChannel, locationName, categories, categoriesBadges }}
        />
      )}
      <MenuContentDietaryPreferencesModal
        isVisible={dietaryPreferences.isDietaryPreferencesModalVisible}
        onClose={() => {
          dietaryPreferences.hideDietaryPreferencesModal();
          setHasOpenedDietaryPreferencesState();
        }}
      />
    </>
  );
}

/** The buttons that float over a menu on a phone. */
export const MenuFloatingButtons = { Bag: MenuFloatingButtonsBagButton };

/** The button to the bag, on screens without a navigation bar. An empty bag has none. */
function MenuContentBagButton() {
  const router = useRouter();
  const { bagCount } = useBagCount();
  const { isXS } = useResponsive().currentBreakpoint;
  return (
    <FadeView show={isXS && bagCount > 0} style={styles.layer}>
      <MenuFloatingButtons.Bag lineItemsCount={bagCount} onPress={() => router.navigate('/bag')} />
    </FadeView>
  );
}

type MenuFloatingButtonsBagButtonProps = Omit<ButtonProps, 'children' | 'rightElement'> & {
  lineItemsCount: number;
};

/** The button that leads from a phone's menu to the bag. */
export function MenuFloatingButtonsBagButton({ lineItemsCount, ...props }: MenuFloatingButtonsBagButtonProps) {
  const { formatMessage } = useIntl();
  return (
    <FloatingButtons.Container anchor="full" style={styles.container}>
      <FloatingButtons.Default size="large" {...props} rightElement={() => <BagIcon bagCount={lineItemsCount} />}>
        {formatMessage({ id: 'CAWyZe', defaultMessage: 'View bag' })}
      </FloatingButtons.Default>
    </FloatingButtons.Container>
  );
}

interface MenuScreenFields {
  categoriesBadges: unknown;
  caloriesOverrides: unknown;
}

/** The brand's additions to all menus; empty until they have loaded. */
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

/** Guests who come from these screens know what they want, so they see the dishes at once. */
const knowingReferrers = ['bag', 'reorder-confirm-location'];

/** Whether a phone's menu has a list of its categories, and whether it is open. At first it is. */
function useTopDownCategories() {
  const { category, referrer = '' } = useLocalSearchParams<{ category?: string; referrer?: string }>();
  const isEnabled = useFeatureFlag('DEZO-3094-menu-top-down-categories-enabled');
  const { isXS } = useResponsive().currentBreakpoint;
  const [hadCategory] = useState(Boolean(category));
  const isOffered = isEnabled && isXS && !hadCategory && !knowingReferrers.includes(referrer);
  const [isVisible, setIsVisible] = useState(isOffered);
  return {
    isOffered,
    isVisible: isOffered && isVisible,
    show: () => setIsVisible(true),
    hide: () => setIsVisible(false),
  };
}

interface MenuContentNavProps extends Pick<ScrollspyState, 'activeTargetId' | 'navScrollViewRef'> {
  categories: readonly ListedCategory[];
  hasReorderRail: boolean;
  onPress: (targetId: string) => void;
}

function MenuContentNav({
  categories,
  hasReorderRail,
  activeTargetId,
  navScrollViewRef,
  onPress,
}: MenuContentNavProps) {
  const { formatMessage } = useIntl();
  return (
    <MenuCategoriesGrid.Nav ref={navScrollViewRef} testID="menu-content.categories-nav">
      {hasReorderRail && (
        <MenuCategoriesGrid.NavItem
          category={formatMessage({ id: 'nU7uaZ', defaultMessage: 'Order again' })}
          targetId={ORDER_AGAIN_TARGET_ID}
          isActive={activeTargetId === ORDER_AGAIN_TARGET_ID}
          navScrollViewRef={navScrollViewRef}
          onPress={onPress}
        />
      )}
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

const styles = StyleSheet.create({
  aboveBagButton: { paddingBottom: theme.spacing[20] },
  layer: { pointerEvents: 'box-none' },
  container: { alignItems: 'flex-end' },
});
