import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';

import type { UpsellItem } from '@/domain/bag/upsellItems';
import { useAddLineItemToCart } from '@/domain/cart/useAddLineItemToCart';
import { useHeldBackNotice } from '@/domain/cart/useChangeCart';
import { useTelemetry } from '@/domain/telemetry/telemetry';
import { telemetryProductFromInput } from '@/domain/telemetry/telemetryFromInput';
import type { DeliveryOrderDetailFragment } from '@/order-api/documents/Cart.generated';
import { useReturnedFocus } from '@/plinth/focus/useReturnedFocus';
import { IllusEmpty_2 } from '@/plinth/illustrations';
import { FallbackImage } from '@/plinth/images';
import { QuantityStepperV2, useQuantityStepperV2 } from '@/plinth/quantity';
import { BodyText } from '@/plinth/text';
import { theme } from '@/plinth/theme';

import { useUpsellPrice } from './BagUpsellProductOption';

interface UpsellProductOptionProps {
  product: UpsellItem;
  size: 'lg' | 'md';
  withBorder: boolean;
  /** The position in the list, starting with 0. */
  position: number;
  restaurantSlug: string;
  deliveryDetail?: DeliveryOrderDetailFragment | null;
  onAddToBag: () => void;
  /** Is called when the extra's stepper opens or closes. */
  updateOpenSteppers: (productId: string, isOpen: boolean) => void;
}

const pictureSizes = { lg: 124, md: 100 } as const;

/** A row with an extra. Its stepper adds the extra to the bag at once. */
export function UpsellProductOption({
  product,
  size,
  withBorder,
  position,
  restaurantSlug,
  deliveryDetail,
  onAddToBag,
  updateOpenSteppers,
}: UpsellProductOptionProps) {
  const { formatMessage } = useIntl();
  const { track } = useTelemetry();
  const price = useUpsellPrice(product);
  // When the extra is in the bag, its row disappears. On the next one, the same key would add that, too.
  const row = useReturnedFocus(true, { toPage: true });
  const { addLineItemToCart, fetching } = useAddLineItemToCart<UpsellItem>({
    onSuccess({ product: added, quantity: count }) {
      const payload = { quantity: count, product: telemetryProductFromInput(added), position };
      track('upsell_modal.product_added_to_bag', payload);
      onAddToBag();
    },
    onHeldBack: useHeldBackNotice(),
  });
  const { id, name, imageUrl } = product;
  const deliveryDetails = deliveryDetail?.address && { ...deliveryDetail, addressId: deliveryDetail.address.id };
  const { quantity, isStepperShown, increaseQuantity, decreaseQuantity, showStepper } = useQuantityStepperV2({
    shouldResetOnTimeout: true,
    onChange: (count) =>
      addLineItemToCart({
        product,
        quantity: count,
        deliveryDetails: deliveryDetails ?? undefined,
        restaurantSlug,
      }),
    onShowStepper: () => updateOpenSteppers(id, true),
    onHideStepper: () => updateOpenSteppers(id, false),
  });

  const width = pictureSizes[size];
  const values = { product_name: name };
  return (
    <View ref={row} style={[styles.row, withBorder && styles.border]}>
      <FallbackImage
        baseUrl={imageUrl}
        defaultImage={IllusEmpty_2}
        cloudinaryConfig={[{ crop: 'crop', width: 0.4, height: 0.56 }, { width }]}
        resizeMode="contain"
        alt={name}
        style={{ width, height: width }}
      />
      <View style={styles.texts}>
        <BodyText bold sizeMatch={['18']} numberOfLines={2}>
          {name}
        </BodyText>
        <BodyText sizeMatch={['16']}>{price}</BodyText>
      </View>
      <QuantityStepperV2.Container>
        <QuantityStepperV2.ToggleButton
          size="md"
          isLoading={fetching}
          accessibilityLabel={formatMessage({ id: 'UIna2x', defaultMessage: 'Add {product_name} to bag' }, values)}
          // The stepper covers this button, but the keyboard's focus is still on it.
          onPress={isStepperShown ? increaseQuantity : showStepper}
        />
        <QuantityStepperV2.FloatingContainer size="lg" isShown={isStepperShown}>
          <QuantityStepperV2.DecreaseButton
            size="md"
            accessibilityLabel={formatMessage(
              { id: 'HQux49', defaultMessage: 'Decrease quantity of "{product_name}"' },
              values,
            )}
            onPress={decreaseQuantity}
          />
          {!fetching && <QuantityStepperV2.Quantity quantity={quantity} />}
          <QuantityStepperV2.IncreaseButton
            size="md"
            accessibilityLabel={formatMessage(
              { id: 'pI50dx', defaultMessage: 'Increase quantity of "{product_name}"' },
              values,
            )}
            onPress={increaseQuantity}
          />
        </QuantityStepperV2.FloatingContainer>
      </QuantityStepperV2.Container>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: theme.spacing[4], minHeight: 80 },
  border: { paddingBottom: theme.spacing[4], borderBottomWidth: 1, borderBottomColor: theme.colors.GRAY },
  texts: { flex: 1, justifyContent: 'center' },
});
