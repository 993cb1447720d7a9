/*
 * Lists the bag's dishes as cards whose quantity can be changed and, where the dish allows it,
 * opened for customization. `BagLineItems` decides which cards are locked and handles the press,
 * and `BagLineItem` gathers the texts for one card and ties the card's quantity events to the
 * dish's id. The quantity operations pass through unchanged from the parent, which also says which
 * dishes are being updated. A change is bracketed by a start and a stop, and a card that
 * disappears sends the stop itself.
 */
import { useEffect, useEffectEvent } from 'react';
import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';

import { useNavigateToCustomizationEditScreen } from '@/domain/bag/bagNavigation';
import type { OrderState } from '@/domain/bag/ordering/useOrderingMachine';
import type { BagLineItem as LineItem } from '@/domain/bag/preparedCart';
import { useLineItemModifierIngredients } from '@/domain/customization/lineItemModifiers';
import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import {
  useLineItemDescription,
  useLineItemIngredients,
  useLineItemName,
  useLineItemPrice,
} from '@/domain/orders/lineItemTexts';
import { useTelemetry } from '@/domain/telemetry/telemetry';
import { telemetryProductFromInput } from '@/domain/telemetry/telemetryFromInput';
import { ProductLineItemCardV2 } from '@/plinth/line-items';
import { VStack } from '@/plinth/stacks';
import { theme } from '@/plinth/theme';

type QuantityOperations = Pick<
  OrderState,
  'startChangingLineItemQuantity' | 'stopChangingLineItemQuantity' | 'changeLineItemQuantity'
>;

type BagLineItemsProps = QuantityOperations & {
  /**
   * May be missing, which gives an empty list.
   */
  lineItems?: readonly LineItem[];
  /** The ids of the dishes whose quantity is changing. Meanwhile the other dishes are disabled. */
  lineItemIdsBeingUpdated: readonly string[];
  restaurantSlug: string;
  addressId?: string;
  isDelivery: boolean;
  /** Whether the bag is busy with something else. */
  isDisabled: boolean;
  trackLineItemPressed: () => void;
};

/** The list of the bag's dishes, in the bag's full width. */
export function BagLineItems({
  lineItems = [],
  lineItemIdsBeingUpdated,
  restaurantSlug,
  addressId,
  isDelivery,
  isDisabled,
  trackLineItemPressed,
  ...operations
}: BagLineItemsProps) {
  const { track } = useTelemetry();
  const openForChanges = useNavigateToCustomizationEditScreen({ restaurantSlug, addressId, isDelivery });

  // Records the press and the product view before it navigates. The location joins restaurant and
  // address, as in "hudson-square | 2001", and its second part stays empty without an address.
  const handlePress = ({ id: lineItemId, product, perItemCost: cost }: LineItem) => {
    trackLineItemPressed();
    const location = `${restaurantSlug} | ${addressId ?? ''}`;
    // `cost` and `location` come after the spread so that they win over fields of the same name in
    // the product.
    const selectedProduct = telemetryProductFromInput({ ...product, cost, location });
    track('pdp.view', { entryPoint: 'bag', selectedProduct });
    openForChanges({ lineItemId, product });
  };

  // A card is locked when the whole bag is busy, or when some dish is being updated and it isn't
  // this one. With "1" in the list, card 1 stays usable so the guest can go on pressing, and card
  // 2 is locked until the list is empty again.
  return (
    <View style={styles.band}>
      <VStack gap={0} hasDivider dividerColor={theme.colors.OPACITY.DARK_KALE.LIGHTER}>
        {lineItems.map((lineItem) => (
          <View key={lineItem.id} style={styles.card}>
            <BagLineItem
              {...operations}
              lineItem={lineItem}
              isDisabled={
                isDisabled || (lineItemIdsBeingUpdated.length > 0 && !lineItemIdsBeingUpdated.includes(lineItem.id))
              }
              onPress={() => handlePress(lineItem)}
            />
          </View>
        ))}
      </VStack>
    </View>
  );
}

type BagLineItemProps = QuantityOperations & { lineItem: LineItem; isDisabled: boolean; onPress: () => void };

/**
 * Both sources of ingredient texts are read whatever the flag says, because hooks can't be called
 * conditionally. The flag then picks which pair of props the card gets: ready texts or the
 * ingredients.
 */
function BagLineItem({
  lineItem,
  isDisabled,
  startChangingLineItemQuantity,
  stopChangingLineItemQuantity,
  changeLineItemQuantity,
  onPress,
}: BagLineItemProps) {
  const { formatMessage } = useIntl();
  const { id, quantity, product, selectedModifiers } = lineItem;
  // A product that doesn't say counts as not modifiable, and its card gets no press handler.
  const isModifiable = product.isModifiable ?? false;
  const showLabels = !product.isCustom;
  const areModificationsDetailed = useFeatureFlag('DEZO-5031-detailed-line-item-modifications-enabled');
  const ingredients = useLineItemIngredients(lineItem);
  const modifiers = useLineItemModifierIngredients({ selectedModifiers, showLabels, product });
  const changes = areModificationsDetailed
    ? {
        addedIngredientsText: modifiers.addedIngredientsText,
        removedIngredientsText: modifiers.removedIngredientsText,
      }
    : { addedIngredients: ingredients.addedIngredients, removedIngredients: ingredients.removedIngredients };

  // When a dish is removed, its card goes before it could report that the quantity is settled. So this does it.
  const release = useEffectEvent(() => stopChangingLineItemQuantity(id));
  // The empty dependencies make the cleanup run just when the card unmounts, and the effect event
  // lets it use the current id and callback without being a dependency. It runs for any card that
  // goes, also when the whole list closes, so `stopChangingLineItemQuantity` has to cope with ids
  // that were never started or have already stopped.
  useEffect(() => () => release(), []);

  // `onQuantityChange` passes the new quantity itself, not a difference: going from 2 to 4 sends
  // 4. Its result is returned to the card. The name, price and description come from hooks called
  // in place, so no early return may be added above them.
  return (
    <ProductLineItemCardV2
      productName={useLineItemName(product, lineItem)}
      price={useLineItemPrice(lineItem)}
      description={useLineItemDescription(lineItem)}
      cloudinaryImageUrl={product.asset?.url ?? ''}
      {...changes}
      {...{ quantity, isDisabled, isModifiable, showLabels }}
      isCustom={product.isCustom}
      accessibilityLabel={formatMessage({ id: '7ofys1', defaultMessage: 'Open customization' })}
      addLabel={formatMessage({ id: 'gffSnq', defaultMessage: 'Add' })}
      removeLabel={formatMessage({ id: 'K35Wg7', defaultMessage: 'Remove' })}
      currentQuantityA11y={formatMessage({ id: 'SCtoOb', defaultMessage: 'Current product quantity' })}
      increaseQuantityA11y={formatMessage({ id: 'xd8v9r', defaultMessage: 'Increase product quantity' })}
      decreaseQuantityA11y={formatMessage({ id: 'i5ISdi', defaultMessage: 'Decrease product quantity' })}
      onQuantityChangeStart={() => startChangingLineItemQuantity(id)}
      onQuantityChangeEnd={() => stopChangingLineItemQuantity(id)}
      onQuantityChange={(count) => changeLineItemQuantity({ lineItemId: id, productId: product.id, quantity: count })}
      onPress={isModifiable ? onPress : undefined}
    />
  );
}

const styles = StyleSheet.create({
  // These margins cancel the bag's own side margins.
  band: {
    marginHorizontal: -theme.spacing[4],
    borderBottomWidth: theme.spacing[2],
    borderBottomColor: theme.colors.OPACITY.DARK_KALE.ALMOST_TRANSPARENT,
  },
  card: { paddingHorizontal: theme.spacing[4] },
});
