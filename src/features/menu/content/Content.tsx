import { StyleSheet } from 'react-native';

import { A11Y_SELECTORS } from '@/common/accessibility/A11Y_SELECTORS';
import { getA11ySelector } from '@/common/accessibility/getA11ySelector';
import { useDietaryPreferencesState } from '@/domain/dietary-preferences/useDietaryPreferencesState';
import { getListedCategories } from '@/domain/menu/getListedCategories';
import { useMenuContentNavigation } from '@/domain/navigation/useMenuContentNavigation';
import { useTelemetry } from '@/domain/telemetry/useTelemetry';
import { MenuContentDietaryPreferencesModal } from '@/features/dietary-preferences/MenuContentDietaryPreferencesModal';
import { useMenuContentDietaryPreferencesModal } from '@/features/dietary-preferences/useMenuContentDietaryPreferencesModal';
import { Container } from '@/plinth/container';
import { useScrollspy } from '@/plinth/scrollspy';
import { theme, useResponsive } from '@/plinth/theme';
import { AppFooter } from '@/ui/page/AppFooter';
import { Main } from '@/ui/page/Main';

import { MenuCategoriesGrid } from '../categories/MenuCategoriesGrid';
import { MenuContentTopDownModal } from '../categories/top-down/MenuContentTopDownModal';
import { useMenuContent } from '../data/useMenuContent';
import { MenuContentHeader } from '../header/MenuContentHeader';
import { MenuContentNavigationHeader } from '../header/MenuContentNavigationHeader';
import { MenuOnlineOrderingUnavailable as Unavailable } from '../unavailable/MenuOnlineOrderingUnavailable';
import { MenuContentBagButton } from './MenuContentBagButton';
import { MenuContentCategories } from './MenuContentCategories';
import { MenuContentNav } from './MenuContentNav';
import type { OpenMenu } from './OpenMenu';
import { useMenuVisit } from './useMenuVisit';
import { useTopDownCategories } from './useTopDownCategories';

const headerSelector = getA11ySelector(A11Y_SELECTORS.MENU.LOCATION_HEADER);

/** An open menu. */
export function Content(menu: OpenMenu) {
  const { restaurantData: restaurant, deliveryDetailsData, orderChannel, locationName } = menu;
  const { track } = useTelemetry();
  const { isXS } = useResponsive().currentBreakpoint;
  const { categoriesBadges, caloriesOverrides } = useMenuContent();
  const { hasOpenedDietaryPreferences, setHasOpenedDietaryPreferencesState } = useDietaryPreferencesState();
  const dietaryPreferences = useMenuContentDietaryPreferencesModal();
  const topDown = useTopDownCategories();
  useMenuVisit(menu);

  const categories = getListedCategories(restaurant.menu.categories);
  const { defaultActiveTargetId, changeLocation, generateCustomizationHref } = useMenuContentNavigation({
    restaurantSlug: restaurant.slug,
    orderChannel,
    deliveryDetailsData,
  });
  const spy = useScrollspy({ defaultTargetId: defaultActiveTargetId ?? categories[0]?.slug });
  const jump = (slug: string) => {
    spy.scrollTo(slug);
    const tabName = categories.find((category) => category.slug === slug)?.name;
    track('menu.jump_nav', { id: restaurant.slug, tabName });
  };

  return (
    <>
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
                restaurantSlug={restaurant.slug}
                deliveryDetails={deliveryDetailsData}
                generateHref={generateCustomizationHref}
                imageFetchingPriority={topDown.isVisible ? 'low' : 'normal'}
                measureCoordinates={spy.measureCoordinates}
                deregisterTarget={spy.deregisterTarget}
                {...{ categories, categoriesBadges, caloriesOverrides }}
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

const styles = StyleSheet.create({ aboveBagButton: { paddingBottom: theme.spacing[20] } });
