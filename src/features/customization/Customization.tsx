/*
 * Loads one dish into a state machine and shows the page that fits the machine's state. The cart
 * mutations are set up first, because the machine receives `modifyCart` as the action to run once
 * the dish is complete. The component then reads a few fields back from the machine and chooses
 * between the placeholder, the retry page, the not-found page and the two views of the dish. Both
 * views get the same props and work on the same actor, so the guest's choices outlive a change of
 * view. Focus on the screen drives the reports of a visit.
 */
import { useIsFocused } from 'expo-router';
import { useEffect, useEffectEvent, useState } from 'react';
import { useIntl } from 'react-intl';

import { useCustomizationContent } from '@/domain/customization/customizationContent';
import type { CustomizationActor } from '@/domain/customization/machine/customizationMachine';
import { useCustomizationContext } from '@/domain/customization/useCustomizationContext';
import { useCustomizationExternalActions } from '@/domain/customization/useCustomizationExternalActions';
import { useCustomizationHelpers } from '@/domain/customization/useCustomizationHelpers';
import { useCustomizeCartMutations } from '@/domain/customization/useCustomizeCartMutations';
import { useInitCustomizationMachine } from '@/domain/customization/useInitCustomizationMachine';
import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import { useReorderForDish } from '@/domain/reorder/starts/useReorderIfRequired';
import { useSetLastInteractedMenuStore } from '@/domain/store/lastInteractedStore';
import { IngredientAssetVersion } from '@/order-api/schemaTypes.generated';
import { useSnapPixel } from '@/services/advertising/snapPixel';
import { useBraze } from '@/services/messaging/BrazeProvider';
import { NotFoundView } from '@/ui/not-found/NotFoundView';

import { CustomizationCustomizeView } from './CustomizationCustomizeView';
import { CustomizationLoading } from './CustomizationLoading';
import { CustomizationDetailsView } from './details/CustomizationDetailsView';

export interface CustomizationProps {
  restaurantSlug: string;
  productSlug: string;
  /** This and the next two are only for a delivery. */
  addressId?: string;
  /** The fee in cents. */
  deliveryFee?: number | null;
  vendor?: { name?: string | null; restaurantId?: string | null } | null;
  /** The dish of the cart that is being changed. */
  lineItemId?: string;
  /** The id of a dish from a past order. The new dish starts with its choices. */
  reorderLineItemId?: string;
  /** The customer's own name for that dish. */
  customName?: string;
  /**
   * This and the next callback go to the cart mutations unchanged. The component itself does not
   * call them.
   */
  onAddLineItemToCart?: () => void;
  onEditLineItemInCart?: () => void;
}

/** After this number of failures, the app stops trying to load the dish. */
const MAX_ATTEMPTS = 5;

/** The props of both pages of a dish. */
export interface CustomizationViewProps {
  actor: CustomizationActor;
  content: ReturnType<typeof useCustomizationContent>;
  addressId?: string;
  /** Whether the dish is being added to the cart. */
  shouldDisableControls: boolean;
  isOutOfStockModalOpen: boolean;
  closeOutOfStockModal: () => void;
}

/** The screen on which a guest composes one dish. For another dish, mount it again. */
export function Customization({ onAddLineItemToCart, onEditLineItemInCart, ...dish }: CustomizationProps) {
  // `customName` stays in `dish` and is read from there. The whole of `dish` also goes to the
  // placeholder, without the two callbacks.
  const { restaurantSlug, productSlug, addressId, deliveryFee, vendor, lineItemId, reorderLineItemId } = dish;
  const content = useCustomizationContent();
  // This state lives here and not in a view, because the machine's action below sets it and either
  // view may have to show the modal.
  const [isOutOfStockModalOpen, setIsOutOfStockModalOpen] = useState(false);
  const { modifyCart, isAddingLineItemToCart, isEditingLineItemInCart } = useCustomizeCartMutations({
    addressId,
    deliveryFee,
    vendor,
    onAddLineItemToCart,
    onEditLineItemInCart,
    onHeldBack: useReorderForDish(restaurantSlug, addressId),
  });
  // The hooks within these arguments run on each render in the same order, so none of them may be
  // made conditional. An empty `addressId` counts as no delivery, as `Boolean('')` is false.
  const actor = useInitCustomizationMachine(
    {
      productSlug,
      restaurantSlug,
      lineItemId,
      reorderLineItemId,
      customName: dish.customName,
      ingredientAssetVersion: IngredientAssetVersion.V2,
      isDelivery: Boolean(addressId),
      isUpsellPricingEnabled: useFeatureFlag('DEZO-5026-customization-upsell-pricing-enabled'),
    },
    useCustomizationExternalActions({
      handleCustomizationComplete: modifyCart,
      handleOutOfStockIngredients: () => setIsOutOfStockModalOpen(true),
    }),
  );
  const { product, restaurant, ...state } = useCustomizationContext(
    actor,
    'product',
    'restaurant',
    'isFetching',
    'hasFailedToFetch',
    'isCustomizationActive',
  );
  const { retryFetchCustomizationData } = useCustomizationHelpers(actor);
  const [attempts, setAttempts] = useState(0);
  // Counts the attempt before the machine fetches again. With a limit of 5, the retry page appears
  // for counts 0 to 4. If the fifth retry fails too, the count is 5 and the checks below go on to
  // the not-found page when there is no dish. The count starts again when the screen is mounted
  // anew.
  const retry = () => {
    setAttempts(attempts + 1);
    retryFetchCustomizationData();
  };

  // Until the restaurant has loaded, its three fields are undefined. The `??` turns a null fee or
  // vendor field into undefined but keeps a fee of 0, which `||` would drop.
  useSetLastInteractedMenuStore({
    restaurantId: restaurant?.id,
    restaurantName: restaurant?.name,
    restaurantSlug: restaurant?.slug,
    addressId,
    deliveryFee: deliveryFee ?? undefined,
    vendor: vendor?.name ?? undefined,
    vendorRestaurantId: vendor?.restaurantId ?? undefined,
  });
  useReportView(product);

  // The order matters: a running fetch hides an earlier failure, and a failure that can be retried
  // comes before the check for missing data. Past these lines, `product` and `restaurant` are both
  // present.
  if (state.isFetching) return <CustomizationLoading {...dish} />;
  if (state.hasFailedToFetch && attempts < MAX_ATTEMPTS) return <CustomizationFailed onRetry={retry} />;
  if (!product || !restaurant) return <NotFoundView withoutFooter />;
  // The name needs its capital, as JSX would take `view` for a built-in element. The two views are
  // different components, so React discards the local state of one when it shows the other.
  const View = state.isCustomizationActive ? CustomizationCustomizeView : CustomizationDetailsView;
  return (
    <View
      actor={actor}
      content={content}
      addressId={addressId}
      shouldDisableControls={isAddingLineItemToCart || isEditingLineItemInCart}
      isOutOfStockModalOpen={isOutOfStockModalOpen}
      closeOutOfStockModal={() => setIsOutOfStockModalOpen(false)}
    />
  );
}

export function CustomizationFailed({ onRetry }: { onRetry: () => void }) {
  const { formatMessage } = useIntl();
  const label = formatMessage({ id: 'y5lDHS', defaultMessage: 'Retry' });
  return <NotFoundView withoutFooter btnLabel={label} onBtnPress={onRetry} />;
}

/** Tells of each visit to the dish. */
function useReportView(product?: { id: string; name: string }): void {
  const isFocused = useIsFocused();
  const { logCustomEvent } = useBraze();
  const { trackViewContent } = useSnapPixel();
  // This event carries no details of the dish, so it does not wait for the product and is also
  // sent when loading fails.
  useEffect(() => {
    if (isFocused) logCustomEvent('pdp.view');
  }, [isFocused, logCustomEvent]);

  const productId = product?.id;
  // Reads the latest product without making it a dependency. A new object with the same id
  // therefore sends no second report.
  const reportProduct = useEffectEvent(() => {
    if (product) trackViewContent({ productId: product.id, productName: product.name });
  });
  // Runs when the id first arrives and again when the screen regains focus. While the id is
  // missing, nothing is sent.
  useEffect(() => {
    if (isFocused && productId) reportProduct();
  }, [isFocused, productId]);
}
