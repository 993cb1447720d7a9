import { useIsFocused, useNavigation } from 'expo-router';
import { createContext, use, useEffect, useLayoutEffect } from 'react';
import { defineMessages, useIntl } from 'react-intl';

import { noop } from '@/common/functions/functions';

/** Takes the title of the screen in front when only the screen itself knows it. */
export const ScreenTitleContext = createContext<(title: string | undefined) => void>(noop);

/** The screens' titles, which also appear in the browser's tabs. */
export const TITLES = defineMessages({
  joinOrSignInCustomDocumentTitle: {
    id: '1PLD4q',
    defaultMessage: 'Order | Sign in or create an account | Ostrel',
  },

  bagCustomDocumentTitle: { id: 'eMUa+N', defaultMessage: 'Order | Cart | Ostrel' },
  orderStatusCustomDocumentTitle: { id: 'QyHFXt', defaultMessage: 'Order Status | Ostrel' },
  personalDataTitle: { id: 'cX1WQv', defaultMessage: 'Ostrel Data Subject Requests' },
  addGiftCardTitle: { id: '2dak7m', defaultMessage: 'Add gift card' },
  redeemGiftCardTitle: { id: 'vf12KG', defaultMessage: 'Redeem gift card' },
  forgotToScanCustomDocumentTitle: { id: '3loBbF', defaultMessage: 'Forgot To Scan | Ostrel' },
  groupOrderSetupTitle: { id: 'G+Tj4k', defaultMessage: 'Group Ordering' },
  groupOrderLocationSearchTitle: { id: 'ke/I5p', defaultMessage: 'Choose location' },
  receiptCustomDocumentTitle: { id: 'fHX6+t', defaultMessage: 'Receipt | Ostrel' },
  receiptClaimCustomDocumentTitle: { id: '1aSupn', defaultMessage: 'Claim Receipt | Ostrel' },
  creditAddTitle: { id: 'v5ZVqN', defaultMessage: 'Enter promo code' },
  rateOrderTitle: { id: 'RHOse5', defaultMessage: 'Rate your order' },

  homeTitle: { id: '9SbiWx', defaultMessage: 'Home' },
  homeCustomDocumentTitle: { id: 'TQGaDs', defaultMessage: 'Home | Ostrel' },

  locationsTitle: { id: 'nZnq0m', defaultMessage: 'Menu' },
  locationsCustomDocumentTitle: { id: 'FtgSBs', defaultMessage: 'Locations | Ostrel' },

  loyaltyTitle: { id: 'Be/Io3', defaultMessage: 'Rewards' },
  loyaltyCustomDocumentTitle: { id: 'Zgb2yq', defaultMessage: 'Loyalty Home | Ostrel' },

  reorderTitle: { id: '0zY6Us', defaultMessage: 'Reorder' },
  reorderCustomDocumentTitle: { id: 'aczN5k', defaultMessage: 'Reorder | Ostrel' },

  accountMenuCustomDocumentTitle: { id: 'tpSTNp', defaultMessage: 'Account | Ostrel' },
  profileTitle: { id: '1gJo8l', defaultMessage: 'Account info' },
  profileCustomDocumentTitle: { id: 'AOJolx', defaultMessage: 'Account Info | Ostrel' },
  paymentsTitle: { id: 'rsQ20V', defaultMessage: 'Payments' },
  paymentsCustomDocumentTitle: { id: 'ewPcVq', defaultMessage: 'Payments | Ostrel' },
  creditAndPromoCodesTitle: { id: 'biNDlf', defaultMessage: 'Credit & promo codes' },
  creditAndPromoCodesCustomDocumentTitle: { id: 's2o/Xd', defaultMessage: 'Credit & Promo Codes | Ostrel' },
  giftCardsTitle: { id: 'IOmHD6', defaultMessage: 'Gift card' },
  accountGiftCardsCustomDocumentTitle: { id: 'SpIKfw', defaultMessage: 'Gift Cards | Ostrel' },
  addressesTitle: { id: '99BZqG', defaultMessage: 'Addresses' },
  addressesCustomDocumentTitle: { id: 'yLBunb', defaultMessage: 'Addresses | Ostrel' },
  ordersCustomDocumentTitle: { id: 'wdXmvy', defaultMessage: 'Orders | Ostrel' },
  favoritesTitle: { id: '0S50MM', defaultMessage: 'Favorites' },
  favoritesCustomDocumentTitle: { id: 'CApbm5', defaultMessage: 'Favorites | Ostrel' },
  dietaryRestrictionsTitle: { id: 'AUmN9V', defaultMessage: 'Dietary restrictions' },
  dietaryRestrictionsCustomDocumentTitle: { id: 'MaFHsI', defaultMessage: 'Dietary Restrictions | Ostrel' },
  notificationsTitle: { id: 'nAEpw4', defaultMessage: 'Notifications' },
  notificationPreferencesCustomDocumentTitle: { id: '1Z0XDI', defaultMessage: 'Notification Preferences | Ostrel' },

  giftCardsTabTitle: { id: 'Ru7MZU', defaultMessage: 'Gift' },
  giftCardsTabCustomDocumentTitle: { id: '8ajxMi', defaultMessage: 'Gift Cards | Ostrel' },
  giftCardCheckoutTitle: { id: 'wwU+N8', defaultMessage: 'Customize your gift' },
  giftCardCheckoutCustomDocumentTitle: {
    id: 'WyD1cJ',
    defaultMessage: 'Customize your gift | Gift Card | Ostrel',
  },
  giftCardConfirmationTitle: { id: '4H6FXv', defaultMessage: 'Order confirmation' },
  giftCardConfirmationCustomDocumentTitle: {
    id: '+f0ZsH',
    defaultMessage: 'Order confirmation | Gift Card | Ostrel',
  },
  giftCardRedemptionCustomDocumentTitle: {
    id: 'rIjRsX',
    defaultMessage: 'Redemption details | Gift Card | Ostrel',
  },
});

export type RouteTitles = Readonly<Record<keyof typeof TITLES, string>>;

export function useRouteTitles(): RouteTitles {
  const intl = useIntl();
  const titles = Object.entries(TITLES).map(([key, message]) => [key, intl.formatMessage(message)]);
  return Object.fromEntries(titles);
}

/** Sets the title of a screen whose title depends on its content. */
export function useCustomScreenTitle(title: string): void {
  const navigation = useNavigation();
  const isFocused = useIsFocused();
  const setScreenTitle = use(ScreenTitleContext);

  useLayoutEffect(() => navigation.setOptions({ title }), [navigation, title]);

  useEffect(() => {
    if (!isFocused) return;
    setScreenTitle(title);
    return () => setScreenTitle(undefined);
  }, [isFocused, title, setScreenTitle]);
}
