/*
 * Describes the app's screens as plain data, with one table for each folder of routes.
 * `TabsLayout` builds the tabs and their bar from `tabs`, `getScreenOptions` turns a single entry
 * into the options of a stack's screen, and `getDocumentTitle` searches all tables through
 * `screensByFolder`. Titles are keys of `TITLES`, not texts, so whoever shows one has to look it
 * up first. An entry's name has to match a route under `app/`.
 */
import type { IconName } from '@/plinth/icons';
import type { TITLES } from '@/ui/headers/routeTitles';

type Title = keyof typeof TITLES;

/**
 * A field that is left out keeps the stack's own value, because `getScreenOptions` adds an option
 * only for a field that is set. An entry of `{}` therefore lists a screen without changing it.
 */
export interface ScreenEntry {
  /**
   * This one is for the header and never stands in for `documentTitle`: `getDocumentTitle` finds
   * nothing for a screen that has only a `title`.
   */
  title?: Title;
  /** The page's title in a browser. */
  documentTitle?: Title;
  /** Whether there is a header, on phones and on wider screens. By default as in the rest of the stack. */
  headerShown?: readonly [boolean, boolean];
  /** Whether the screen draws its own background, or shows the screen below. */
  isTransparent?: true;
  /** Whether the screen is a dialog over the screen below, also on phones. */
  isAlwaysOverlay?: true;
}

/**
 * Names are relative to the folder and keep their `/index`, which `getDocumentTitle` cuts off:
 * `orders/index` in `(tabs)/account` is found as `(tabs)/account/orders`.
 */
export type ScreenEntries = Readonly<Record<string, ScreenEntry>>;

/**
 * `isTransparent` alone has an effect only on wider screens. On phones `getScreenOptions` leaves
 * the see-through style out, unless `isAlwaysOverlay` is set too. Without `as const`, the pair
 * would become a `boolean[]` and no longer fit `ScreenEntry`.
 */
const dialog = { headerShown: [false, false], isTransparent: true } as const;
/**
 * The first value is for phones, where the dialog fills the window and gets a header, the second
 * for wider screens.
 */
const dialogWithPhoneHeader = { headerShown: [true, false], isTransparent: true } as const;
/**
 * Not the same as leaving `headerShown` out, which would leave the choice to the stack.
 */
const page = { headerShown: [true, true] } as const;

/**
 * `satisfies` checks the entries but keeps their exact names in the type. An annotation with
 * `ScreenEntries` would let any string pass as a screen's name.
 */
export const authScreens = {
  'join-or-sign-in/index': { documentTitle: 'joinOrSignInCustomDocumentTitle' },
} satisfies ScreenEntries;

/** The screens above the tabs. Customization, product details and scan to pay use the stack's own options. */
export const modalScreens = {
  'add-gift-card/index': { ...page, title: 'addGiftCardTitle' },
  'add-gift-card/[giftCardId]/index': { ...page, title: 'addGiftCardTitle' },
  'bag/index': { ...dialog, documentTitle: 'bagCustomDocumentTitle' },
  'ca-data-requests/index': { ...page, title: 'personalDataTitle' },
  'chat/index': dialog,
  'credit/add/index': { ...page, title: 'creditAddTitle' },
  'credit/index': { ...page, title: 'creditAndPromoCodesTitle' },
  'delivery-order-in-flight/index': dialog,
  'dietary-restrictions/index': { ...page, title: 'dietaryRestrictionsTitle' },
  'feedback/[orderId]/index': { ...dialogWithPhoneHeader, title: 'rateOrderTitle' },
  'forgot-to-scan/index': { documentTitle: 'forgotToScanCustomDocumentTitle' },
  'g/[joinCode]/index': dialog,
  'group-ordering/create/index': { ...dialog, title: 'groupOrderSetupTitle' },
  'group-ordering/create/search-location/index': { ...dialog, title: 'groupOrderLocationSearchTitle' },
  'group-ordering/share/index': dialog,
  'order-product/[productSlug]/confirm-location/index': dialogWithPhoneHeader,
  'order-product/[productSlug]/index': dialogWithPhoneHeader,
  'order-product/[productSlug]/search-location/index': dialogWithPhoneHeader,
  'order-status/[orderId]/index': { ...page, documentTitle: 'orderStatusCustomDocumentTitle' },
  'personal-data-details/index': { title: 'personalDataTitle' },
  'redeem-gift-card/index': { ...page, title: 'redeemGiftCardTitle' },
  'redeem-gift-card/[giftCardId]/index': { ...page, title: 'redeemGiftCardTitle' },
  'reorder/index': { ...dialog, title: 'reorderTitle' },
  'reorder-active-bag-warning/index': dialogWithPhoneHeader,
  'reorder-change-location/index': dialogWithPhoneHeader,
  'reorder-confirm-location/index': dialogWithPhoneHeader,
  'reorder-conflict-review/index': dialogWithPhoneHeader,
  'share/[lineItemSlug]/index': page,
  'upsell/index': dialog,
  'payments/index': { ...dialog, isAlwaysOverlay: true, title: 'paymentsTitle' },
  'receipt/[receiptId]/index': { ...page, documentTitle: 'receiptCustomDocumentTitle' },
  'receipt/claim/[receiptId]/index': { ...page, documentTitle: 'receiptClaimCustomDocumentTitle' },
} satisfies ScreenEntries;

/** The menu tab's screens. The tab opens with the first one. */
export const menuScreens = {
  'menu/index': {},
  'locations/index': { title: 'locationsTitle', documentTitle: 'locationsCustomDocumentTitle' },
} satisfies ScreenEntries;

/**
 * The gift tab's page title stands here at `index`, and not in `tabs`. Both places lead to the
 * same route, `(tabs)/gift`, and if both had a title, the one from here would win, as its folder
 * comes later in `screensByFolder`.
 */
export const giftScreens = {
  index: {
    headerShown: [false, false],
    title: 'giftCardsTabTitle',
    documentTitle: 'giftCardsTabCustomDocumentTitle',
  },
  'checkout/[assetId]/index': {
    title: 'giftCardCheckoutTitle',
    documentTitle: 'giftCardCheckoutCustomDocumentTitle',
  },
  'confirmation/[orderId]/index': {
    title: 'giftCardConfirmationTitle',
    documentTitle: 'giftCardConfirmationCustomDocumentTitle',
  },
  'redeem/[giftCardId]/index': {
    title: 'redeemGiftCardTitle',
    documentTitle: 'giftCardRedemptionCustomDocumentTitle',
  },
} satisfies ScreenEntries;

/**
 * Shared by the list of orders and the page of a single one. It has no `title`, so neither gets a
 * header title from here.
 */
const orders = { documentTitle: 'ordersCustomDocumentTitle' } as const;
/**
 * Also shared by a list and its detail page, so a change here alters both.
 */
const giftCards = { title: 'giftCardsTitle', documentTitle: 'accountGiftCardsCustomDocumentTitle' } as const;

/**
 * `index` has no `documentTitle`, so on that page `useDocumentTitle` falls back on the title that
 * the screen sets itself, or on the app's name. The payments entry adds `isAlwaysOverlay` to
 * `dialog`, which keeps the page below visible on phones too.
 */
export const accountScreens = {
  index: { headerShown: [false, false] },
  'addresses/index': { title: 'addressesTitle', documentTitle: 'addressesCustomDocumentTitle' },
  'credit-and-promo-codes/index': {
    title: 'creditAndPromoCodesTitle',
    documentTitle: 'creditAndPromoCodesCustomDocumentTitle',
  },
  'dietary-restrictions/index': {
    title: 'dietaryRestrictionsTitle',
    documentTitle: 'dietaryRestrictionsCustomDocumentTitle',
  },
  'favorites/index': { title: 'favoritesTitle', documentTitle: 'favoritesCustomDocumentTitle' },
  'gift-cards/index': giftCards,
  'gift-cards/[giftCardId]/index': giftCards,
  'info/index': { title: 'profileTitle', documentTitle: 'profileCustomDocumentTitle' },
  'menu/index': { headerShown: [false, false], documentTitle: 'accountMenuCustomDocumentTitle' },
  'notifications/index': { title: 'notificationsTitle', documentTitle: 'notificationPreferencesCustomDocumentTitle' },
  'orders/index': orders,
  'orders/[tabId]/index': orders,
  'payment-and-gift-cards/index': {
    ...dialog,
    isAlwaysOverlay: true,
    title: 'paymentsTitle',
    documentTitle: 'paymentsCustomDocumentTitle',
  },
} satisfies ScreenEntries;

/**
 * Only `documentTitle` is taken over from `ScreenEntry`, because `TabsLayout` reads nothing but
 * `item` and sets the header for all tabs at once.
 */
interface TabEntry extends Pick<ScreenEntry, 'documentTitle'> {
  /** The tab's place in the bar. A tab without one can only be reached by its address. */
  item?: { title: Title; iconName: IconName; testID: string; event: string };
}

/** All routes in the tabs' folder. With a missing one, its address would open the first tab. */
export const tabs: Readonly<Record<string, TabEntry>> = {
  '(home)': {
    documentTitle: 'homeCustomDocumentTitle',
    item: { title: 'homeTitle', iconName: 'IconHomeAlternative', testID: 'nav-bar.home', event: 'tab-bar.home' },
  },
  '(menu)': {
    item: { title: 'locationsTitle', iconName: 'IconMenuBowl', testID: 'nav-bar.order', event: 'tab-bar.menu' },
  },
  rewards: {
    documentTitle: 'loyaltyCustomDocumentTitle',
    item: {
      title: 'loyaltyTitle',
      iconName: 'IconOtRewardBlackOutline',
      testID: 'nav-bar.loyalty',
      event: 'tab-bar.loyalty',
    },
  },
  'reorder-tab': {
    documentTitle: 'reorderCustomDocumentTitle',
    item: { title: 'reorderTitle', iconName: 'IconHeartStroke', testID: 'nav-bar.reorder', event: 'tab-bar.reorder' },
  },
  gift: {
    item: { title: 'giftCardsTabTitle', iconName: 'IconPromo', testID: 'nav-bar.gift-cards', event: 'tab-bar.gift' },
  },
  account: {},
  menu: {},
  'home/index': {},
};

/** The screens, by the folders of `app/`. */
export const screensByFolder: Readonly<Record<string, ScreenEntries>> = {
  '(auth)': authScreens,
  '(modals)': modalScreens,
  '(tabs)': tabs,
  '(tabs)/(menu)': menuScreens,
  '(tabs)/account': accountScreens,
  '(tabs)/gift': giftScreens,
};
