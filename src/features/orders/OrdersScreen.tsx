import { useLocalSearchParams, useNavigation, useRouter } from 'expo-router';
import { useLayoutEffect, useState } from 'react';
import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { A11Y_SELECTORS, useA11ySelector } from '@/common/accessibility/a11ySelectors';
import { useCustomer } from '@/domain/customer/customer';
import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import { useLastInteractedStore } from '@/domain/store/lastInteractedStore';
import { useNavigateToLastInteractedStore } from '@/domain/store/useNavigateToLastInteractedStore';
import { AccountScreenContainer, AccountScreenSection, AccountScreenTitle } from '@/features/account/AccountPage';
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
  digitalOrdersTabLabel: { id: '6XDDtN', defaultMessage: 'Digital' },
  digitalOrdersTabA11yLabel: { id: 'IxiylT', defaultMessage: 'Show digital orders tab' },
  inStoreOrdersTabLabel: { id: 'kdpuN4', defaultMessage: 'In-Store' },
  inStoreOrdersTabA11yLabel: { id: 'YaWWxa', defaultMessage: 'Show in-store orders tab' },
  reorderTo: { id: 'Q8Gmxu', defaultMessage: 'Reorder to' },
  openMenu: { id: 'XgPtyN', defaultMessage: 'Opens menu for location' },
};

/** What the customer has ordered. */
export function OrdersScreen() {
  const hasInStoreOrders = useFeatureFlag('DEZO-4174-in-store-loyalty-orders-enabled');
  return <SignedInOnly>{hasInStoreOrders ? <OrdersByChannel /> : <AllOrders />}</SignedInOnly>;
}

function AllOrders() {
  const { formatMessage } = useIntl();
  return (
    <AccountScreenContainer screen="orders" {...useA11ySelector(A11Y_SELECTORS.ACCOUNT.ORDERS.CONTAINER).props}>
      <AccountScreenTitle title={formatMessage(messages.screenTitle)} />
      <AccountScreenSection>
        <OrderHistory />
      </AccountScreenSection>
    </AccountScreenContainer>
  );
}

const digitalTab = { id: 'digital-orders', panelId: 'orders.digital-orders-tab-panel' };
const inStoreTab = { id: 'in-store-orders', panelId: 'orders.in-store-orders-tab-panel' };

/** The app's orders, with dishes to have again, apart from those at the restaurants' tills. */
function OrdersByChannel() {
  const { formatMessage } = useIntl();
  const router = useRouter();
  const { tabId } = useLocalSearchParams<{ tabId?: string }>();
  const { isXS } = useResponsive().currentBreakpoint;
  const [activeTabId, setActiveTabId] = useState(tabId === inStoreTab.id ? inStoreTab.id : digitalTab.id);
  useReorderHeader(activeTabId === digitalTab.id);

  const openTab = (id: string) => {
    setActiveTabId(id);
    router.setParams({ tabId: id });
  };
  const tabs = [
    {
      ...digitalTab,
      label: formatMessage(messages.digitalOrdersTabLabel),
      'aria-label': formatMessage(messages.digitalOrdersTabA11yLabel),
    },
    {
      ...inStoreTab,
      label: formatMessage(messages.inStoreOrdersTabLabel),
      'aria-label': formatMessage(messages.inStoreOrdersTabA11yLabel),
    },
  ];
  const panel = (tab: typeof digitalTab) => ({
    tabId: tab.id,
    panelId: tab.panelId,
    isActive: activeTabId === tab.id,
    style: styles.panel,
  });
  return (
    <>
      <AccountScreenContainer
        screen="orders"
        removeSpacing={isXS}
        {...useA11ySelector(A11Y_SELECTORS.ACCOUNT.ORDERS.CONTAINER).props}
      >
        <View style={isXS && styles.title}>
          <AccountScreenTitle title={formatMessage(messages.screenTitle)} />
        </View>
        <Tabs.Bar
          tabs={tabs}
          activeTabId={activeTabId}
          onChange={openTab}
          style={[styles.tabs, !isXS && styles.wideTabs]}
        />
        <AccountScreenSection>
          <Tabs.Panel {...panel(digitalTab)}>
            <DigitalOrders />
          </Tabs.Panel>
          <Tabs.Panel {...panel(inStoreTab)}>
            <InStoreOrders />
          </Tabs.Panel>
        </AccountScreenSection>
      </AccountScreenContainer>
      <FloatingButtons.Container>
        <FloatingButtons.Bag showMessage={false} />
      </FloatingButtons.Container>
    </>
  );
}

/** On phones the header says where the dishes go. */
function useReorderHeader(canReorder: boolean): void {
  const navigation = useNavigation();
  const { isXS } = useResponsive().currentBreakpoint;

  useLayoutEffect(() => {
    navigation.setOptions({ headerShown: isXS, header: () => <OrdersHeader canReorder={canReorder} /> });
  }, [navigation, isXS, canReorder]);
}

function OrdersHeader({ canReorder }: { canReorder: boolean }) {
  const { formatMessage } = useIntl();
  const { top } = useSafeAreaInsets();
  const { addresses } = useCustomer().customer;
  const { addressId, restaurantName } = useLastInteractedStore() ?? {};
  const openMenu = useNavigateToLastInteractedStore();
  const locationName = addresses?.find(({ id }) => id === addressId)?.name || restaurantName;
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
            {locationName}
          </TextLink>
        </BodyText>
      )}
      <View style={styles.balance} />
    </View>
  );
}

const styles = StyleSheet.create({
  title: { paddingHorizontal: theme.spacing[4] },
  // As wide as the list below.
  tabs: { maxWidth: 664 },
  wideTabs: { marginBottom: theme.spacing[4] },
  panel: { flexGrow: 1 },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingBottom: theme.spacing[2],
    backgroundColor: theme.colors.APP_BACKGROUND,
  },
  destination: { flex: 1, textAlign: 'center' },
  // As wide as the way back, so that the text stands in the middle.
  balance: { width: 52 },
});
