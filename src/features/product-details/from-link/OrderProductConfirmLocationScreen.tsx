/*
 * Proposes one place for a dish that was opened by a link, and lets the guest agree to it. The
 * likely place has a restaurant id, an address id or both. A data hook turns these into a
 * restaurant and, for a delivery, an address, which go on to the layout and to useLocationConfirm.
 * The dialog first waits for the answers, and then leads to the search, shows that nothing was
 * found, or shows the map and the buttons. The layout takes a place without an address for a
 * pickup, so a delivery must have its address before the layout is drawn.
 */
import { Redirect, useIsFocused, useLocalSearchParams, useNavigation, useRouter } from 'expo-router';
import { type ReactNode, useLayoutEffect } from 'react';
import { useIntl } from 'react-intl';
import { ScrollView, StyleSheet, View } from 'react-native';

import { useCustomizationDeliveryRestaurantQuery } from '@/domain/customization/Customization.generated';
import { useNavigateBack } from '@/domain/navigation/navigationReset';
import { channelMessages } from '@/domain/store/channelMessages';
import { useTelemetry } from '@/domain/telemetry/telemetry';
import { Button } from '@/plinth/buttons';
import { keyboardScrolling } from '@/plinth/focus/keyboardScrolling';
import { IllusDelivery_1 } from '@/plinth/illustrations';
import { Image } from '@/plinth/images';
import { LoadingAnimation } from '@/plinth/loading';
import { ModalFloatingCloseBtn, ModalFooter, ModalRow } from '@/plinth/modals';
import { HStack } from '@/plinth/stacks';
import { DisplayText, LabelText } from '@/plinth/text';
import { theme, useResponsive } from '@/plinth/theme';
import { HeaderTitleRow } from '@/ui/headers/HeaderItems';
import {
  DeliveryLocationCard,
  getPinToConfirm,
  LocationToConfirmMap,
  RestaurantLocationCard,
} from '@/ui/map/locationToConfirm';
import { TransparentModal } from '@/ui/modal/TransparentModal';
import { NotFoundViewV2 } from '@/ui/not-found/NotFoundViewV2';
import { Main } from '@/ui/page/PageWrapper';

import {
  type OrderProductConfirmDeliveryAddressQuery,
  type OrderProductRestaurantDataFragment,
  useOrderProductConfirmDeliveryAddressQuery,
  useOrderProductRestaurantQuery,
} from './ConfirmLocation.generated';
import { useLikelyPlace } from './useLikelyPlace';
import { useLocationConfirm } from './useLocationConfirm';
import { useMenuAfterAdding } from './useMenuAfterAdding';

const messages = {
  title: { id: '0wgsO/', defaultMessage: 'Confirm {channel} location' },
  moreLocations: { id: '4LRXaP', defaultMessage: 'More locations' },
  continue: { id: 'VkfZ3S', defaultMessage: 'Continue' },
  retry: { id: 'y5lDHS', defaultMessage: 'Retry' },
} as const;

/** Asks whether the guest wants a linked dish from the bag's store, or from that of the last order. */
export function OrderProductConfirmLocationScreen() {
  // This hook runs here and not in ConfirmLocation, because that component is unmounted as soon as
  // another screen has the focus, while this one stays.
  useMenuAfterAdding();
  // The next screen is also a dialog. Hiding this one keeps the two from overlapping.
  return useIsFocused() ? <ConfirmLocation /> : null;
}

/**
 * Checks the states in a fixed order: loading, no place to propose, missing data, and finally the
 * place. Each check relies on those before it. If the redirect came first, for example, a place
 * that is still being looked up would count as none and send the guest to the search.
 */
function ConfirmLocation() {
  const { formatMessage } = useIntl();
  const router = useRouter();
  const { productSlug = '' } = useLocalSearchParams<{ productSlug?: string }>();
  const { place, isBagEmpty, isPending, hasFailed, retry } = useLikelyPlace();
  // Without a place, the hook's default parameter applies. Both ids are then empty, and all three
  // queries stay paused.
  const { restaurant, deliveryAddress, isUndeliverable, isFetching, hasError, fetchLocation } =
    useOrderProductConfirmLocationScreenData(place);
  // These ids are undefined until the data has come. That does no harm, as the button that calls
  // handleLocationConfirm is drawn only once there is a restaurant.
  const { handleLocationConfirm, isFetchingProduct } = useLocationConfirm({
    baseProductSlug: productSlug,
    restaurantId: restaurant?.id,
    restaurantSlug: restaurant?.slug,
    deliveryAddressId: deliveryAddress?.id,
  });
  // The channel comes from the place and not from the loaded address, so the title is already
  // right during loading. A place with an addressId gives "Confirm delivery location".
  const title = formatMessage(messages.title, { channel: place?.addressId ? 'delivery' : 'pickup' });
  const search = { pathname: '/order-product/[productSlug]/search-location', params: { productSlug } } as const;

  if (isPending || isFetching) {
    return (
      <ConfirmLocationContainer title={title}>
        <Main style={styles.page}>
          <LoadingAnimation />
        </Main>
      </ConfirmLocationContainer>
    );
  }
  // There is no place to propose, or no restaurant delivers to that address any more.
  if (place ? isBagEmpty && isUndeliverable : !hasFailed) return <Redirect href={search} />;
  // Without the address, the app would take the delivery for a pickup.
  if (!restaurant || (place?.addressId && !deliveryAddress)) {
    // If there is no place at this point, the lookup of the place itself has failed, as the
    // redirect has caught the other case. So retry repeats that lookup, while fetchLocation
    // repeats the queries about a known place.
    const ask = () => (place ? fetchLocation() : retry());
    // A guest with dishes in the bag also ends here when no restaurant delivers to the address,
    // because the redirect needs an empty bag. Without an error there is no button, since asking
    // again would bring the same answer.
    return (
      <ConfirmLocationContainer title={title}>
        <NotFoundViewV2
          {...((hasFailed || hasError) && { btnLabel: formatMessage(messages.retry), onBtnPress: ask })}
        />
      </ConfirmLocationContainer>
    );
  }
  // From here on, deliveryAddress is set exactly when the place has an addressId. The layout can
  // therefore tell a delivery from a pickup by the address alone.
  return (
    <ConfirmLocationContainer title={title}>
      <ConfirmLocationLayout
        title={title}
        restaurant={restaurant}
        deliveryAddress={deliveryAddress}
        footer={
          <ConfirmLocationLayoutFooter
            isLoading={isFetchingProduct}
            onContinue={handleLocationConfirm}
            onMoreLocations={isBagEmpty ? () => router.navigate(search) : undefined}
          />
        }
      />
    </ConfirmLocationContainer>
  );
}

/**
 * Loads what the dialog shows about a place. For a pickup, only the restaurant's query runs, with
 * the given id. For a delivery, the first query finds the restaurant that serves the address, and
 * its id then starts the restaurant's query. Given restaurantId "101" and addressId "2001", an
 * answer that names "102" makes the hook load "102" and leave "101" aside.
 */
function useOrderProductConfirmLocationScreenData({ restaurantId = '', addressId = '' } = {}) {
  // Another restaurant may deliver there now than for the last order. The dish has to come from that one.
  const [delivery, fetchDelivery] = useCustomizationDeliveryRestaurantQuery({
    variables: { input: { addressId } },
    requestPolicy: 'cache-and-network',
    pause: !addressId,
  });
  // Only a Location has a restaurant. Any other answer, and also one that hasn't arrived, gives an
  // empty id.
  const served = delivery.data?.locationByAddress;
  const servingId = served?.__typename === 'Location' ? served.restaurant.id : '';
  // For a delivery, the given restaurantId is no fallback. As long as the serving restaurant is
  // unknown, the id stays empty and the next query waits.
  const id = addressId ? servingId : restaurantId;
  const [restaurant, fetchRestaurant] = useOrderProductRestaurantQuery({
    variables: { id },
    requestPolicy: 'cache-and-network',
    pause: !id,
  });
  // This needs only the addressId, so it runs beside the delivery's query and not after it.
  const [address, fetchAddress] = useOrderProductConfirmDeliveryAddressQuery({
    variables: { addressId },
    requestPolicy: 'cache-and-network',
    pause: !addressId,
  });
  // The restaurant and the address count only while their ids are set, so nothing that a paused
  // query may still hold gets out. Null and empty values become undefined, which lets callers use
  // a single check.
  return {
    isFetching: delivery.fetching || restaurant.fetching || address.fetching,
    restaurant: (id && restaurant.data?.restaurant) || undefined,
    isUndeliverable: addressId !== '' && served?.__typename === 'NoValidRestaurants',
    deliveryAddress: (addressId && address.data?.address) || undefined,
    hasError: Boolean(delivery.error || restaurant.error || address.error),
    // Asks the network again, past the cache. A query that is started by hand also runs while it
    // is paused, so the conditions here have to keep empty ids from being sent.
    fetchLocation() {
      // If the delivery's query has failed, there is no id yet and this is skipped. Once the new
      // answer brings an id, the restaurant's query starts by itself.
      if (id) fetchRestaurant({ requestPolicy: 'network-only' });
      // A pickup is done here, as the other two queries are only about an address.
      if (!addressId) return;
      fetchDelivery({ requestPolicy: 'network-only' });
      fetchAddress({ requestPolicy: 'network-only' });
    },
  };
}

/**
 * The frame around each state of the dialog. As it is the outermost element in all of them, React
 * keeps the same dialog mounted when the content changes from loading to the place.
 */
function ConfirmLocationContainer({ title, children }: { title: string; children: ReactNode }) {
  const { isXS } = useResponsive().currentBreakpoint;
  const goBack = useNavigateBack();
  const { track } = useTelemetry();
  // Only the button records the event here. The dialog's own onClose goes back without it.
  const closeByButton = () => {
    track('modal.close');
    goBack();
  };
  return (
    <TransparentModal
      testID="confirm-location"
      accessibilityLabel={isXS ? undefined : title}
      size={isXS ? 'full' : 'large'}
      mobileEdges={['top', 'right', 'bottom', 'left']}
      onClose={goBack}
    >
      {!isXS && <ModalFloatingCloseBtn onPress={closeByButton} />}
      {children}
    </TransparentModal>
  );
}

/**
 * What the layout needs in order to draw a place. The caller deals with loading and missing data
 * beforehand.
 */
interface ConfirmLocationLayoutProps {
  title: string;
  /**
   * Also needed for a delivery, because the map's pin is worked out from the restaurant and the
   * address together.
   */
  restaurant: OrderProductRestaurantDataFragment;
  /** Only for a delivery. */
  deliveryAddress?: NonNullable<OrderProductConfirmDeliveryAddressQuery['address']>;
  /**
   * Both layouts put this outside their ScrollView, so the buttons don't scroll away with the
   * content.
   */
  footer: ReactNode;
}

/** Shows the place with its map: above it on phones, else beside it. */
function ConfirmLocationLayout({ title, restaurant, deliveryAddress, footer }: ConfirmLocationLayoutProps) {
  const { formatMessage } = useIntl();
  const { currentBreakpoint, currentHeight } = useResponsive();
  const { isXS } = currentBreakpoint;
  const navigation = useNavigation();
  // Made once for both layouts, which differ only in where they put it.
  const map = <LocationToConfirmMap pin={getPinToConfirm(restaurant, deliveryAddress)} />;

  // A layout effect runs before the browser paints, so a phone doesn't first show the page without
  // its header. On wider screens the title is part of the card, and the effect leaves the header
  // alone.
  useLayoutEffect(() => {
    if (!isXS) return;
    // This title is the heading of level 1, which is why the hidden heading in the phone's content
    // has level 2.
    const headerTitle = () => (
      <HeaderTitleRow>
        <DisplayText size={4} role="heading" aria-level={1} style={styles.headerTitle}>
          {title}
        </DisplayText>
      </HeaderTitleRow>
    );
    navigation.setOptions({ headerShown: true, headerTitle });
  }, [navigation, isXS, title]);

  // On phones, the map and the card scroll together. The picture for a delivery stands beside the
  // card here, while the wide layout hands it to the card as imageUrl.
  if (isXS) {
    return (
      <Main testID="confirm-location.container-xs" style={styles.page}>
        <ScrollView contentContainerStyle={styles.phoneContent}>
          <View style={styles.phoneMap}>{map}</View>
          {/* Only a screen reader gets this heading, which belongs between the header's title and the card's name. */}
          <LabelText role="heading" aria-level={2} style={styles.heardOnly}>
            {formatMessage(channelMessages.prefix, { order_channel: deliveryAddress ? 'delivery' : 'pickup' })}
          </LabelText>
          {deliveryAddress ? (
            <View style={styles.phoneAddress}>
              <Image source={IllusDelivery_1} alt="" contentFit="contain" style={styles.phonePicture} />
              <View style={styles.half}>
                <DeliveryLocationCard address={deliveryAddress} />
              </View>
            </View>
          ) : (
            <RestaurantLocationCard restaurant={restaurant} />
          )}
        </ScrollView>
        {footer}
      </Main>
    );
  }
  // The row is at least 500 high, except in a low window. There it may shrink, and the card
  // scrolls beside the map.
  return (
    <Main testID="confirm-location.container-sm" style={[styles.row, !currentHeight.isXS && styles.high]}>
      <View style={styles.half}>{map}</View>
      <View style={styles.half}>
        <ScrollView {...(currentHeight.isXS && keyboardScrolling)}>
          <ModalRow style={styles.card}>
            <DisplayText size={4} role="heading" aria-level={2} style={styles.title}>
              {title}
            </DisplayText>
            {deliveryAddress ? (
              <DeliveryLocationCard address={deliveryAddress} imageUrl={IllusDelivery_1} />
            ) : (
              <RestaurantLocationCard restaurant={restaurant} />
            )}
          </ModalRow>
        </ScrollView>
        {footer}
      </View>
    </Main>
  );
}

interface ConfirmLocationLayoutFooterProps {
  /** Whether the app is checking if the restaurant sells the dish. */
  isLoading: boolean;
  /**
   * Runs the check that isLoading reports on, so the button shows its progress until the check
   * ends.
   */
  onContinue: () => void;
  /** Missing when there are dishes in the bag, as the guest can't choose another place then. */
  onMoreLocations?: () => void;
}

/**
 * Shows one button or two, depending on whether onMoreLocations is given. The second one is
 * disabled during the check, so the guest can't set off for the search while the app may be about
 * to open the dish.
 */
function ConfirmLocationLayoutFooter({ isLoading, onContinue, onMoreLocations }: ConfirmLocationLayoutFooterProps) {
  const { formatMessage } = useIntl();
  const { isXS } = useResponsive().currentBreakpoint;
  const moreLocations = formatMessage(messages.moreLocations);
  const goOn = formatMessage(messages.continue);
  return (
    <ModalFooter withoutTopBorder={!isXS}>
      <HStack role="none" itemsPerRow={onMoreLocations ? 2 : 1} gap={theme.spacing[4]}>
        {onMoreLocations && (
          <Button
            size="large"
            palette="secondary"
            testID="confirm-location.more-locations"
            accessibilityLabel={moreLocations}
            accessibilityHint={moreLocations}
            disabled={isLoading}
            onPress={onMoreLocations}
            style={styles.moreLocations}
          >
            {moreLocations}
          </Button>
        )}
        <Button
          size="large"
          testID="confirm-location.continue"
          accessibilityLabel={goOn}
          accessibilityHint={goOn}
          isLoading={isLoading}
          onPress={onContinue}
        >
          {goOn}
        </Button>
      </HStack>
    </ModalFooter>
  );
}

/**
 * Two styles depend on their exact form. heardOnly shrinks the heading to a clipped point, because
 * screen readers would skip an element that isn't displayed at all. phoneMap takes the free
 * height, but at least 192 and at most half of its container.
 */
const styles = StyleSheet.create({
  page: { flexGrow: 1, flexShrink: 1 },
  heardOnly: { position: 'absolute', width: 1, height: 1, overflow: 'hidden' },
  headerTitle: { fontSize: 18, lineHeight: 22, letterSpacing: 0 },
  phoneContent: { flexGrow: 1, gap: theme.spacing[6], padding: theme.spacing[4] },
  phoneMap: {
    flexGrow: 1,
    minHeight: 192,
    maxHeight: '50%',
    overflow: 'hidden',
    borderWidth: 1,
    borderColor: theme.colors.LIGHT,
    borderRadius: theme.radius.large,
  },
  phoneAddress: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: theme.spacing[4],
    padding: theme.spacing[4],
    borderWidth: 1,
    borderColor: theme.colors.LIGHT,
    borderRadius: theme.radius.large,
  },
  phonePicture: { width: 100, height: 100 },
  /** With this padding, the label fits on one line on the smallest phones. */
  moreLocations: { paddingHorizontal: theme.spacing[2] },
  // On a turned phone, the buttons stay in view, and the rest scrolls.
  row: { flexDirection: 'row', flexGrow: 1, flexShrink: 1 },
  high: { minHeight: 500 },
  half: { flex: 1 },
  card: { paddingVertical: theme.spacing[6] },
  title: { marginRight: theme.spacing[10], marginBottom: theme.spacing[6] },
});
