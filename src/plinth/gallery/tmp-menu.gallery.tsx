/*
 * Renders the menu's headers with queried restaurants, to compare open and closed ones and the
 * order channels. The `what` parameter of the address chooses the restaurants, or the in-flight
 * delivery screen instead. Each piece runs its own query, so they appear independently.
 */
import { useLocalSearchParams } from 'expo-router';
import { View } from 'react-native';
import { useMenuContentRestaurantQuery } from '@/features/menu/data/MenuContent.generated';
import { MenuContentHeader } from '@/features/menu/header/MenuContentHeader';
import { MenuContentNavigationHeader } from '@/features/menu/header/MenuContentNavigationHeader';
import { MenuFloatingButtons } from '@/features/menu/header/MenuFloatingButtons';
import { MenuOnlineOrderingUnavailable as Off } from '@/features/menu/unavailable/MenuOnlineOrderingUnavailable';
import { DeliveryOrderInFlightScreen } from '@/features/order-status/in-flight/DeliveryOrderInFlightScreen';
import { Scrollspy } from '@/plinth/scrollspy';

export const title = 'TmpMenu';
const delivery = { completeAddress: '80 Spring Street, New York, NY 10012', deliveryEstimate: '25-35' };

/**
 * Shows one restaurant's headers. If it accepts no orders, they are covered, and a dialog with the
 * reason lies over them. The handlers do nothing.
 */
function Piece({ slug, channel }: { slug: string; channel: 'pickup' | 'delivery' | 'outpost' }) {
  const [{ data }] = useMenuContentRestaurantQuery({ variables: { id: slug } });
  const restaurant = data?.restaurant;
  // Nothing is drawn while the query has no restaurant, be it loading, failed or without a match.
  if (!restaurant) return null;
  const closed = !restaurant.isAcceptingOrders;
  // A closed restaurant gets 500 instead of 260 in height, which leaves room for the dialog.
  return (
    <View style={{ height: closed ? 500 : 260, marginBottom: 20, backgroundColor: '#f8f7f0' }}>
      <Off.Covered isCovered={closed}>
        <MenuContentNavigationHeader orderChannel={channel} locationName={restaurant.name} onBackBtnPressOverride={() => {}} />
        <MenuContentHeader restaurantData={restaurant} locationName={channel === 'delivery' ? 'Home' : restaurant.name} orderChannel={channel} deliveryDetailsData={delivery}>
          <Scrollspy.Nav>
            {['Bowls', 'Salads', 'Plates', 'Sides'].map((name, i) => (
              <Scrollspy.NavItem key={name} targetId={name} isActive={i === 0} navScrollViewRef={{ current: null }} onPress={() => {}}>{name}</Scrollspy.NavItem>
            ))}
          </Scrollspy.Nav>
        </MenuContentHeader>
      </Off.Covered>
      {closed && (
        <Off.Container><Off.Dialog><Off.Message message={restaurant.notAcceptingOrdersReason} /><Off.Button onPress={() => {}} /></Off.Dialog></Off.Container>
      )}
      {slug === 'logan-square' && <MenuFloatingButtons.Bag lineItemsCount={12} onPress={() => {}} />}
    </View>
  );
}

export default function Tmp() {
  const { what = 'hudson-square,seaport,lantern-building,logan-square' } = useLocalSearchParams<{ what?: string }>();
  // The value `flight` must be handled before the split, or it would be taken for a restaurant's
  // slug.
  if (what === 'flight') return <View style={{ height: 700, marginHorizontal: -16 }}><DeliveryOrderInFlightScreen /></View>;
  // The default gives four pieces and then a fifth, `hudson-square` again for delivery.
  // `?what=seaport` gives a single pickup piece. The extra one depends on how the list starts, so
  // `seaport,hudson-square` doesn't bring it.
  return (
    <View style={{ marginHorizontal: -16 }}>
      {what.split(',').map((slug) => <Piece key={slug} slug={slug} channel={slug === 'lantern-building' ? 'outpost' : 'pickup'} />)}
      {what.startsWith('hudson') && <Piece slug="hudson-square" channel="delivery" />}
    </View>
  );
}
