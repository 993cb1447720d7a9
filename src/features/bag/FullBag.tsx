import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedScrollHandler, useSharedValue } from 'react-native-reanimated';

import type { OrderState } from '@/domain/bag/ordering/useOrderingMachine';
import type { UpsellItem } from '@/domain/bag/upsellItems';
import { useBagContent, useBagDisclosure } from '@/domain/bag/useBagContent';
import { useNavigateToMenu } from '@/domain/navigation/useNavigateToMenu';
import { ButtonGroup } from '@/plinth/buttons';
import { DoublePressGuard } from '@/plinth/buttons/DoublePressGuard';
import { CheckboxButton } from '@/plinth/choices';
import { useAndroidKeyboardHeight } from '@/plinth/keyboard';
import { BodyText } from '@/plinth/text';
import { theme } from '@/plinth/theme';
import { ownLevels } from '@/plinth/theme/zIndex';

import { useFloatingScrollPadding } from '@/ui/floating-buttons/FloatingGround';

import { BagUpsellRail } from '../upsells/BagUpsellRail';
import { BagBar, BagChannelAndLocationInfo, BagHeaderSentence, BagViewMenuCta } from './BagHeader';
import { BagDiscount, BagFooter, BagSubtotal } from './ledger/BagFooter';
import { BagLineItems } from './line-items/BagLineItems';
import { BagLoyalty } from './loyalty/BagLoyalty';

export type AddUpsell = (request: { product: Pick<UpsellItem, 'id' | 'name'>; quantity?: number }) => void;

interface FullBagProps {
  orderState: OrderState;
  closeBag: () => void;
  addUpsellToBag: AddUpsell;
}

/** The page of a bag with dishes: its content, and how, when and where the guest gets the order. */
export function FullBag({ orderState, closeBag, addUpsellToBag }: FullBagProps) {
  const texts = useBagContent();
  const navigateToMenu = useNavigateToMenu();
  const keyboardHeight = useAndroidKeyboardHeight();
  const scrollOffsetSV = useSharedValue(0);
  const handleScroll = useAnimatedScrollHandler(({ contentOffset }) => {
    scrollOffsetSV.set(contentOffset.y);
  });

  const { cart, isPerformingBagAction, placementVariation, upsellItems } = orderState;
  const { orderChannel, restaurantSlug, addressId, ledger } = cart;
  const isDelivery = orderChannel === 'delivery';
  const disclosure = useBagDisclosure({ ...cart, ...texts });
  const [discount] = ledger?.discounts ?? [];

  const viewMenu = () => {
    orderState.bagTracking.trackViewMenuPressed();
    navigateToMenu({ orderType: orderChannel, restaurantSlug, deliveryOrderDetail: { addressId }, referrer: 'bag' });
  };
  const rail = (
    <BagUpsellRail
      upsellProducts={upsellItems}
      upsellIdsBeingAdded={orderState.lineItemIdsBeingUpdated}
      addUpsellToBag={addUpsellToBag}
      isAddingUpsellToBag={orderState.isAddingUpsellToBag}
      startChangingLineItemQuantity={orderState.startChangingLineItemQuantity}
      stopChangingLineItemQuantity={orderState.stopChangingLineItemQuantity}
      isDisabled={isPerformingBagAction}
    />
  );

  const scrollPadding = useFloatingScrollPadding();
  return (
    <Animated.ScrollView
      automaticallyAdjustKeyboardInsets={!orderState.isShowingModal}
      keyboardShouldPersistTaps="handled"
      stickyHeaderIndices={[0]}
      onScroll={handleScroll}
      scrollEventThrottle={16}
      style={[styles.scrollView, scrollPadding, !orderState.isShowingModal && { marginBottom: keyboardHeight }]}
      contentContainerStyle={styles.scrolled}
    >
      <BagBar
        scrollOffsetSV={scrollOffsetSV}
        menuCta={
          <BagViewMenuCta
            cta={texts.viewMenuCta}
            a11yLabel={texts.viewMenuA11y}
            isDisabled={isPerformingBagAction}
            onPress={viewMenu}
          />
        }
        onClose={closeBag}
      >
        <BagChannelAndLocationInfo
          orderChannel={orderChannel}
          locationName={cart.destination}
          requestChannelOrLocationChange={orderState.requestChannelOrLocationChange}
          requestDeliveryPreferencesChange={orderState.requestDeliveryPreferencesChange}
        />
      </BagBar>
      <View style={styles.content}>
        <View style={styles.handover}>
          <BagHeaderSentence
            orderChannel={orderChannel}
            locationName={cart.destination}
            wantedTime={orderState.wantedTime}
            utcOffset={cart.utcOffset}
            requestTimeChange={orderState.requestTimeChange}
            requestChannelOrLocationChange={orderState.requestChannelOrLocationChange}
            requestDeliveryPreferencesChange={orderState.requestDeliveryPreferencesChange}
          />
          {!isDelivery && cart.dropoffLocations.length > 1 && (
            <BagDropoffLocationPicker
              selectedDropoffLocationId={orderState.dropoffLocation}
              dropoffLocations={cart.dropoffLocations.slice(0, 2)}
              changeDropoffLocation={orderState.changeDropoffLocation}
            />
          )}
          {disclosure && <BagDisclosure disclosure={disclosure} />}
        </View>
        <BagLineItems
          lineItems={cart.lineItems}
          lineItemIdsBeingUpdated={orderState.lineItemIdsBeingUpdated}
          restaurantSlug={restaurantSlug}
          addressId={addressId}
          isDelivery={isDelivery}
          isDisabled={isPerformingBagAction}
          trackLineItemPressed={orderState.bagTracking.trackLineItemPressed}
          startChangingLineItemQuantity={orderState.startChangingLineItemQuantity}
          stopChangingLineItemQuantity={orderState.stopChangingLineItemQuantity}
          changeLineItemQuantity={orderState.changeLineItemQuantity}
        />
        {upsellItems.length > 0 && placementVariation === 'bag-rail-above' && rail}
        <BagLoyalty orderState={orderState} />
        {upsellItems.length > 0 && placementVariation === 'bag-rail-below' && rail}
        {isDelivery && (
          <BagUtensilsCta
            shouldIncludeUtensils={orderState.shouldIncludeUtensils}
            isDisabled={isPerformingBagAction}
            onChange={orderState.changeUtensilsUsage}
          />
        )}
        <BagFooter isDisabled={isPerformingBagAction}>
          {ledger?.subtotal ? <BagSubtotal subtotal={ledger.subtotal} /> : null}
          {discount && <BagDiscount name={discount.name} amount={discount.amount} />}
        </BagFooter>
        {/* When a dish goes, everything below it moves up under the guest's finger. */}
        <DoublePressGuard key={cart.lineItems.length} />
      </View>
    </Animated.ScrollView>
  );
}

interface BagDropoffLocationPickerProps {
  selectedDropoffLocationId?: string;
  dropoffLocations: readonly { value: string; label: string }[];
  changeDropoffLocation: (id: string) => void;
}

/** The field for the place in the building where the courier leaves the order. */
function BagDropoffLocationPicker({
  selectedDropoffLocationId,
  dropoffLocations,
  changeDropoffLocation,
}: BagDropoffLocationPickerProps) {
  const { formatMessage } = useIntl();
  const label = { id: 'FxWitA', defaultMessage: 'Dropoff location, {location}' };
  return (
    <ButtonGroup
      fluid
      size="large"
      gap="4"
      itemsHorizontalPadding="2"
      value={selectedDropoffLocationId}
      items={dropoffLocations.map((location) => ({
        ...location,
        accessibilityLabel: formatMessage(label, { location: location.label }),
      }))}
      onChange={changeDropoffLocation}
    />
  );
}

/** The text about prices that differ from those in the restaurant. */
function BagDisclosure({ disclosure }: { disclosure: string }) {
  return (
    <View style={styles.disclosure}>
      <BodyText sizeMatch={['12']}>{disclosure}</BodyText>
    </View>
  );
}

interface BagUtensilsCtaProps {
  shouldIncludeUtensils: boolean;
  isDisabled: boolean;
  onChange: (choice: { shouldIncludeUtensils: boolean }) => void;
}

function BagUtensilsCta({ shouldIncludeUtensils, isDisabled, onChange }: BagUtensilsCtaProps) {
  const { formatMessage } = useIntl();
  return (
    <View style={styles.utensils}>
      <CheckboxButton
        heading={formatMessage({ id: 'NPMUP8', defaultMessage: 'Add utensils to my bag' })}
        subheading={formatMessage({
          id: 'JeslVj',
          defaultMessage: 'Our utensils and napkins are 100% compostable',
        })}
        isChecked={shouldIncludeUtensils}
        isDisabled={isDisabled}
        onChange={(isChecked) => onChange({ shouldIncludeUtensils: isChecked })}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  scrollView: { flex: 1 },
  scrolled: { flexGrow: 1 },
  content: { ...ownLevels, flexGrow: 1, paddingHorizontal: theme.spacing[4] },
  handover: { gap: theme.spacing[4], paddingTop: theme.spacing[4], paddingBottom: theme.spacing[6] },
  disclosure: {
    padding: theme.spacing[2],
    borderRadius: theme.radius.small,
    backgroundColor: theme.colors.OPACITY.KALE.LIGHTEST,
  },
  utensils: {
    marginHorizontal: -theme.spacing[4],
    paddingHorizontal: theme.spacing[2],
    borderBottomWidth: theme.spacing[2],
    borderBottomColor: theme.colors.OPACITY.DARK_KALE.ALMOST_TRANSPARENT,
  },
});
