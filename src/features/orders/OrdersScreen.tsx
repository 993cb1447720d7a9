/*
 * Shows a signed-in customer's orders in two tabs and, on phones, a header that names where a
 * reorder would go. A feature flag chooses between two sets of tabs: orders and gift cards, or
 * digital and in-store orders. The screen works out the active tab from the flag and the guest's
 * choice, then tells the header whether the visible tab allows reordering. The header is drawn by
 * the navigator and not by the screen, so it reads the last used store by itself and gets only
 * that one fact from here.
 */
import { useLocalSearchParams, useNavigation, useRouter } from 'expo-router';
import { type ReactElement, useLayoutEffect, useState } from 'react';
import { type MessageDescriptor, useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { A11Y_SELECTORS, useA11ySelector } from '@/common/accessibility/a11ySelectors';
import { capitalizeFirstLetter } from '@/common/text/text';
import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import { useDeliveryMenuContentAddressQuery } from '@/domain/menu/MenuContent.generated';
import { useLastInteractedStore } from '@/domain/store/lastInteractedStore';
import { useNavigateToLastInteractedStore } from '@/domain/store/useNavigateToLastInteractedStore';
import { AccountScreenContainer, AccountScreenSection, AccountScreenTitle } from '@/features/account/AccountPage';
import { GiftCardOrders } from '@/features/gift-cards/account/GiftCardOrders';
import { TextLink } from '@/plinth/links';
import { Tabs } from '@/plinth/tabs';
import { BodyText } from '@/plinth/text';
import { theme, useResponsive } from '@/plinth/theme';
import { FloatingButtons } from '@/ui/floating-buttons/FloatingButtons';
import { DefaultHeaderLeft } from '@/ui/headers/DefaultHeaderLeft';
import { SignedInOnly } from '@/ui/signed-out/SignedInOnly';

import { DigitalOrders, InStoreOrders } from './history/DishHistory';
import { OrderHistory } from './history/OrderHistory';

const messages = {
  screenTitle: { id: 'jIsKHn', defaultMessage: 'Orders' },
  ordersTabLabel: { id: '55K+O8', defaultMessage: 'Orders' },
  ordersTabA11yLabel: { id: '2EEXjv', defaultMessage: 'Show orders tab' },
  giftCardsTabLabel: { id: 'MqQI22', defaultMessage: 'Gift Cards' },
  giftCardsTabA11yLabel: { id: '7izhbJ', defaultMessage: 'Show gift cards tab' },
  digitalOrdersTabLabel: { id: '6XDDtN', defaultMessage: 'Digital' },
  digitalOrdersTabA11yLabel: { id: 'IxiylT', defaultMessage: 'Show digital orders tab' },
  inStoreOrdersTabLabel: { id: 'kdpuN4', defaultMessage: 'In-Store' },
  inStoreOrdersTabA11yLabel: { id: 'YaWWxa', defaultMessage: 'Show in-store orders tab' },
  reorderTo: { id: 'Q8Gmxu', defaultMessage: 'Reorder to' },
  openMenu: { id: 'XgPtyN', defaultMessage: 'Opens menu for location' },
};

interface OrdersTab {
  /**
   * Also the value of `tabId` in the route, so renaming one makes existing links open the first
   * tab.
   */
  id: string;
  /**
   * Goes to both the tab bar and the panel, which must agree on it.
   */
  panelId: string;
  /**
   * The text on the tab. `name` below is what a screen reader says instead.
   */
  label: MessageDescriptor;
  name: MessageDescriptor;
  content: ReactElement;
}

/**
 * The first entry is the default tab. The contents are created once, when the module loads, so
 * they can't take props from the screen.
 */
const ordersTabs: OrdersTab[] = [
  {
    id: 'orders',
    panelId: 'orders.orders-tab-panel',
    label: messages.ordersTabLabel,
    name: messages.ordersTabA11yLabel,
    content: <OrderHistory />,
  },
  {
    id: 'gift-cards',
    panelId: 'orders.gift-cards-tab-panel',
    label: messages.giftCardsTabLabel,
    name: messages.giftCardsTabA11yLabel,
    content: <GiftCardOrders />,
  },
];

/** Orders from the app can be ordered again. They have their own tab, apart from those at the tills. */
const ordersTabsByChannel: OrdersTab[] = [
  {
    id: 'digital-orders',
    panelId: 'orders.digital-orders-tab-panel',
    label: messages.digitalOrdersTabLabel,
    name: messages.digitalOrdersTabA11yLabel,
    content: <DigitalOrders />,
  },
  {
    id: 'in-store-orders',
    panelId: 'orders.in-store-orders-tab-panel',
    label: messages.inStoreOrdersTabLabel,
    name: messages.inStoreOrdersTabA11yLabel,
    content: <InStoreOrders />,
  },
];

/** The customer's orders. */
export function OrdersScreen() {
  // The content is a separate component so that its hooks run only when SignedInOnly renders it.
  return (
    <SignedInOnly>
      <OrdersScreenLoggedIn />
    </SignedInOnly>
  );
}

function OrdersScreenLoggedIn() {
  const isByChannel = useFeatureFlag('DEZO-4174-in-store-loyalty-orders-enabled');
  const tabs = isByChannel ? ordersTabsByChannel : ordersTabs;
  const { formatMessage } = useIntl();
  const router = useRouter();
  const { tabId } = useLocalSearchParams<{ tabId?: string }>();
  const { isXS } = useResponsive().currentBreakpoint;
  // The route's parameter counts only as the initial value. After that, the guest's choice is kept
  // here.
  const [chosenTabId, setActiveTabId] = useState(tabId);
  // The choice may not exist in the present set, for example 'gift-cards' while orders are split
  // by channel. The first tab then takes its place. Working this out on each render also covers a
  // flag that changes while the screen is open.
  const activeTabId = tabs.find(({ id }) => id === chosenTabId)?.id ?? tabs[0]?.id;
  // Only the digital orders, first in the set by channel, can be ordered again. In the other set
  // the first tab doesn't count.
  useReorderHeader(isByChannel && activeTabId === tabs[0]?.id);

  // The state switches the tab, and the parameter keeps the route in step, so that opening the
  // same route again starts on this tab.
  const openTab = (id: string) => {
    setActiveTabId(id);
    router.setParams({ tabId: id });
  };
  // On phones, the layout by channel drops the container's spacing, so the title brings its own
  // padding and the tab bar leaves out its lower margin. The floating bag appears only in the
  // layout by channel, where dishes can be added to it.
  return (
    <>
      <AccountScreenContainer
        screen="orders"
        removeSpacing={isByChannel && isXS}
        {...useA11ySelector(A11Y_SELECTORS.ACCOUNT.ORDERS.CONTAINER).props}
      >
        <View style={isByChannel && isXS && styles.title}>
          <AccountScreenTitle title={formatMessage(messages.screenTitle)} />
        </View>
        <Tabs.Bar
          tabs={tabs.map(({ id, panelId, label, name }) => ({
            id,
            panelId,
            label: formatMessage(label),
            'aria-label': formatMessage(name),
          }))}
          activeTabId={activeTabId}
          onChange={openTab}
          style={[styles.tabs, !(isByChannel && isXS) && styles.tabsOverCards]}
        />
        <AccountScreenSection>
          {tabs.map(({ id, panelId, content }) => (
            <Tabs.Panel key={id} tabId={id} panelId={panelId} isActive={id === activeTabId} style={styles.panel}>
              {content}
            </Tabs.Panel>
          ))}
        </AccountScreenSection>
      </AccountScreenContainer>
      {isByChannel && (
        <FloatingButtons.Container>
          <FloatingButtons.Bag showMessage={false} />
        </FloatingButtons.Container>
      )}
    </>
  );
}

/** Shows the order's destination in the header, on phones. */
function useReorderHeader(canReorder: boolean): void {
  const navigation = useNavigation();
  const { isXS } = useResponsive().currentBreakpoint;

  // A layout effect sets the options before the screen is painted, so no other header flashes up
  // first. The header function holds on to `canReorder`, which therefore has to be a dependency:
  // without it, the destination would stay as it was after a change of tab.
  useLayoutEffect(() => {
    navigation.setOptions({ headerShown: isXS, header: () => <OrdersHeader canReorder={canReorder} /> });
  }, [navigation, isXS, canReorder]);
}

function OrdersHeader({ canReorder }: { canReorder: boolean }) {
  const { formatMessage } = useIntl();
  const { top } = useSafeAreaInsets();
  // There may be no last store yet. Both values are then undefined, and the header shows no
  // destination.
  const { addressId, restaurantName } = useLastInteractedStore() ?? {};
  const openMenu = useNavigateToLastInteractedStore();
  // Asks for the address only if the destination can be shown and the last store was used with an
  // address. For pickup, the restaurant's name below is enough.
  const [{ data, fetching }] = useDeliveryMenuContentAddressQuery({
    variables: { addressId: addressId ?? '' },
    pause: !canReorder || !addressId,
  });
  // The answer counts only while there is an address, so one from an earlier query can't name the
  // destination of a pickup order.
  const { name, street } = (addressId && data?.address) || {};
  // An address goes by its name, else by its street, and the restaurant's name comes last. While
  // the query runs there is no name at all; otherwise the restaurant would appear for a moment and
  // then give way to the address.
  const locationName = fetching ? undefined : name || street || restaurantName;
  // This replaces the navigator's header, so it has to keep clear of the status bar itself by
  // adding the top inset to its padding.
  return (
    <View role="banner" style={[styles.header, { paddingTop: top + theme.spacing[3] }]}>
      <DefaultHeaderLeft fallbackHref="/account" />
      {canReorder && locationName && (
        <BodyText sizeMatch={['18']} numberOfLines={1} style={styles.destination}>
          {formatMessage(messages.reorderTo)}{' '}
          <TextLink
            accessibilityRole="link"
            accessibilityLabel={formatMessage(messages.openMenu)}
            sizeMatch={['18']}
            onPress={openMenu}
          >
            {capitalizeFirstLetter(locationName)}
          </TextLink>
        </BodyText>
      )}
      <View style={styles.balance} />
    </View>
  );
}

const styles = StyleSheet.create({
  title: { paddingHorizontal: theme.spacing[4] },
  // The same width as the list below.
  tabs: { maxWidth: 664 },
  tabsOverCards: { marginBottom: theme.spacing[4] },
  panel: { flexGrow: 1 },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingBottom: theme.spacing[2],
    backgroundColor: theme.colors.APP_BACKGROUND,
  },
  destination: { flexGrow: 1, flexShrink: 1, textAlign: 'center' },
  // The same width as the back button, so that the text is in the middle. A long text takes this space first.
  balance: { width: 52, flexShrink: 1000 },
});
