/*
 * Fills the time until a dish has loaded with as much as the cache already knows about it. The
 * lookup runs first and decides between two pages: a plain animation for an unknown dish, or the
 * real layout with the dish's name and cost and with grey boxes for the rest. As the second page
 * uses the same layout as the customizing view, header and button can keep their places when the
 * data arrives.
 */
import { StyleSheet, View } from 'react-native';

import { CostChannel } from '@/order-api/schemaTypes.generated';
import { useContainerSpacing } from '@/plinth/container';
import { LoadingPlaceholder } from '@/plinth/loading';
import { theme, useResponsive } from '@/plinth/theme';
import { LoadingAnimation } from '@/ui/loading/LoadingAnimation';
import { Main } from '@/ui/page/PageWrapper';

import { CustomizationLayout } from './frame/CustomizationLayout';
import { CustomizationCTA } from './frame/CustomizationMainButton';
import { useKnownDishesQuery } from './KnownDish.generated';

interface DishAddress {
  productSlug: string;
  /** For a delivery, the address determines the restaurant. */
  restaurantSlug?: string;
  /**
   * Its presence decides between delivery and pickup in the lookup. An empty string counts as
   * pickup.
   */
  addressId?: string;
}

/** The placeholder while the dish loads. It shows the name and the price if a menu has loaded them. */
export function CustomizationLoading(dish: DishAddress) {
  // Undefined both when no menu is in the cache and when the cached menu lacks this dish.
  const known = useKnownDish(dish);
  if (!known) {
    return (
      <Main style={styles.page}>
        <LoadingAnimation />
      </Main>
    );
  }
  // The header needs a string, so a delivery without a slug passes an empty one.
  const { addressId, restaurantSlug = '' } = dish;
  return (
    <CustomizationLayout
      header={{ text: known.name, restaurantSlug, addressId }}
      hasGroups
      grid={<GridPlaceholder />}
      selection={<LoadingPlaceholder {...light} rows={8} rowHeight={theme.spacing[11]} style={styles.chips} />}
      mainButton={<CustomizationCTA cost={known.cost} disabled />}
    />
  );
}

/** The placeholders for the ingredients' cards. */
function GridPlaceholder() {
  // `match` picks the values by breakpoint, so the number of boxes in a row and their sizes change
  // with the window's width. The bar above the cards is left out at XS.
  const { match, currentBreakpoint } = useResponsive();
  const paddingHorizontal = useContainerSpacing();
  return (
    <View accessible role="progressbar" aria-label="Loading" style={styles.grid}>
      {!currentBreakpoint.isXS && <View style={styles.nav} />}
      <View style={[styles.cards, { paddingHorizontal }]}>
        <LoadingPlaceholder {...light} columnWidth={120} rowHeight={theme.spacing[10]} />
        <LoadingPlaceholder
          {...light}
          rows={6}
          columns={match([3, 2, 4, 5])}
          rowHeight={match([100, 168])}
          gridGapX={match([theme.spacing[2], theme.spacing[4]])}
          gridGapY={match([48, 68])}
          borderRadius={theme.radius.large}
        />
      </View>
    </View>
  );
}

/**
 * The components above may use this constant although it stands below them, because they read it
 * when they render, after the module has run.
 */
const light = { bgColor: theme.colors.CREAM, fgColor: theme.colors.WHITE };

/** Reads the dish's details that a menu has loaded. It sends no request. */
function useKnownDish({ productSlug, restaurantSlug = '', addressId }: DishAddress) {
  const isDelivery = Boolean(addressId);
  // With `cache-only`, a miss leaves `data` undefined instead of starting a request. The variables
  // must equal those of the menu's query for the cached fields to be found, which is why the slug
  // is passed as `restaurantId`.
  const [{ data }] = useKnownDishesQuery({
    variables: {
      restaurantId: restaurantSlug,
      input: { addressId },
      isDelivery,
      // This must be the menus' own value, as it is part of the cache's key.
      costChannel: isDelivery ? CostChannel.DeliveryCostChannel : undefined,
    },
    requestPolicy: 'cache-only',
  });
  const location = data?.locationByAddress;
  // An address can also lead to something other than a `Location`. The comparison then gives
  // false, which the next line turns into an empty list.
  const restaurant = isDelivery ? location?.__typename === 'Location' && location.restaurant : data?.restaurant;
  const products = restaurant ? restaurant.menu.categories.flatMap((category) => category.products) : [];
  // A dish may be listed in several categories. The first entry is taken.
  return products.find(({ slug }) => slug === productSlug);
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  chips: { padding: theme.spacing[4] },
  grid: { flex: 1, overflow: 'hidden', backgroundColor: theme.colors.OATMEAL },
  nav: {
    height: theme.spacing[24],
    borderBottomWidth: 1,
    borderBottomColor: theme.colors.DARK_KALE,
    backgroundColor: theme.colors.CREAM,
  },
  cards: { gap: theme.spacing[4], paddingTop: theme.spacing[8] },
});
