import { useLocalSearchParams, useRouter } from 'expo-router';
import { useState } from 'react';
import { useIntl } from 'react-intl';

import { useCheckIfStillHere } from '@/device/useCheckIfStillHere';
import { useCart } from '@/domain/cart/useCart';
import { useHeldBackNotice, useNetworkErrorNotice } from '@/domain/cart/useChangeCart';
import { useDeliveryOrderInFlight } from '@/domain/cart/useDeliveryOrderInFlight';
import { useOneClickAddToBag } from '@/domain/cart/useOneClickAddToBag';
import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import { getCustomizationHref } from '@/domain/navigation/addresses';
import { useNavigateBack } from '@/domain/navigation/navigationReset';
import type { Store } from '@/domain/store/LastInteractedStoreMachine';
import { useLastInteractedStore } from '@/domain/store/lastInteractedStore';
import { useTelemetry, useTrackEventOnFocus } from '@/domain/telemetry/telemetry';
import { useCustomScreenTitle } from '@/ui/headers/routeTitles';
import { LoadingAnimation } from '@/ui/loading/LoadingAnimation';
import { NotFoundView } from '@/ui/not-found/NotFoundView';

import { useProductDetailsContent } from './data/useProductDetailsContent';
import { type ProductForRestaurant, useProductDetailsRemoteData } from './data/useProductDetailsRemoteData';
import { ProductDetailsReady } from './layouts/ProductDetailsReady';

/** The page about a dish: its story, its ingredients, and the button to order it. */
export function ProductDetailsScreen() {
  const { baseProductSlug = '' } = useLocalSearchParams<{ baseProductSlug?: string }>();
  const isEnabled = useFeatureFlag('DEZO-4497-order-product-details-page-enabled');
  const [attempt, setAttempt] = useState(1);
  if (!isEnabled) return <NotFoundView />;
  return (
    <ProductDetailsPage
      key={`${baseProductSlug} ${attempt}`}
      baseProductSlug={baseProductSlug}
      onRetry={() => setAttempt(attempt + 1)}
    />
  );
}

interface ProductDetailsPageProps {
  baseProductSlug: string;
  onRetry: () => void;
}

function ProductDetailsPage({ baseProductSlug, onRetry }: ProductDetailsPageProps) {
  const { formatMessage } = useIntl();
  const { track } = useTelemetry();
  const store = useLastInteractedStore();
  const content = useProductDetailsContent({ baseProductSlug });
  const remote = useProductDetailsRemoteData({
    baseProductSlug,
    restaurantId: store?.restaurantId ?? undefined,
    deliveryAddressId: store?.addressId ?? undefined,
  });
  const { baseProduct, productForRestaurant, deliveryDetailsData } = remote;
  const payload = { baseProductSlug, productId: baseProduct?.id, productName: baseProduct?.name };
  const { navigateBack, navigateToLocationSearch, navigateToCustomization } = useProductDetailsNavigation({
    baseProductSlug,
    store,
  });
  const { onAddToBag, isAddingToBag } = useAddToBag({ remote, payload, navigateToCustomization });

  const isLoading = content.fetching || remote.isFetching;
  const lacksDeliveryDetails = Boolean(store?.addressId) && !deliveryDetailsData;
  const isNotFound = !baseProduct || !content.hasRemoteData || lacksDeliveryDetails;
  useTrackEventOnFocus({ name: 'product-details.viewed', payload }, { skip: isLoading || isNotFound });
  useCustomScreenTitle(baseProduct?.name ?? '');

  if (isLoading) return <LoadingAnimation />;
  if (isNotFound) {
    const reason = getReason(baseProduct, lacksDeliveryDetails);
    const trackView = () => track('product-details.error-viewed', { baseProductSlug, ...(reason && { reason }) });
    const retry = {
      btnLabel: formatMessage({ id: 'y5lDHS', defaultMessage: 'Retry' }),
      onBtnPress: onRetry,
    };
    return <NotFoundView onMount={trackView} {...((remote.hasError || content.hasError) && retry)} />;
  }
  const isSold = productForRestaurant ? !productForRestaurant.outOfStock : remote.hasProductError;
  return (
    <ProductDetailsReady
      baseProduct={baseProduct}
      productCost={isSold ? productForRestaurant?.cost : undefined}
      restaurantData={remote.restaurantData}
      deliveryDetailsData={deliveryDetailsData}
      orderChannel={remote.orderChannel}
      locationName={remote.locationName}
      content={content.mappedContent}
      hasNoSelectedLocation={!store}
      isUnavailableProduct={store !== undefined && !isSold}
      isAddingToBag={isAddingToBag}
      navigateBack={navigateBack}
      navigateToLocationSearch={() => {
        track('product-details.change-location-tapped', payload);
        navigateToLocationSearch();
      }}
      onAddToBag={onAddToBag}
    />
  );
}

function getReason(baseProduct: object | undefined, lacksDeliveryDetails: boolean): string | undefined {
  if (!baseProduct) return 'Cannot resolve base product';
  return lacksDeliveryDetails ? 'Cannot resolve delivery details' : undefined;
}

interface AddToBagOptions {
  remote: ReturnType<typeof useProductDetailsRemoteData>;
  /** The payload of the events that report a press. */
  payload: object;
  navigateToCustomization: (product: ProductForRestaurant) => void;
}

/** Gives the function of the button. A dish without choices goes into the bag at once. */
function useAddToBag({ remote, payload, navigateToCustomization }: AddToBagOptions) {
  const { track } = useTelemetry();
  const checkIfStillHere = useCheckIfStillHere();
  const showErrorNotice = useNetworkErrorNotice();
  const [isAsking, setIsAsking] = useState(false);
  const { productForRestaurant, deliveryDetailsData, fetchProductForRestaurant } = remote;
  // For a delivery, the code that adds a dish reads this answer from the cache.
  useDeliveryOrderInFlight();
  const { addProductToBag, isAddingProductToBag } = useOneClickAddToBag<ProductForRestaurant>({
    deliveryDetails: deliveryDetailsData,
    onSuccess: (selectedProduct) => track('product-details.quick-add-to-bag.success', { selectedProduct }),
    onError: (errorMessage) => track('product-details.quick-add-to-bag.error', { errorMessage }),
    onHeldBack: useHeldBackNotice(),
  });

  /** Asks for the dish again, when the request at the page's opening has failed. */
  async function askForProduct(): Promise<ProductForRestaurant | undefined> {
    setIsAsking(true);
    const answer = await fetchProductForRestaurant();
    setIsAsking(false);
    showErrorNotice(answer);
    return answer.data?.productForRestaurant ?? undefined;
  }

  return {
    isAddingToBag: isAsking || isAddingProductToBag,
    async onAddToBag() {
      const product = productForRestaurant ?? (await askForProduct());
      // A guest who has left the page during the request must not be taken to another screen.
      if (!product || product.outOfStock || !checkIfStillHere()) return;
      if (product.isModifiable) {
        track('product-details.add-to-bag-tapped', payload);
        navigateToCustomization(product);
      } else {
        track('product-details.quick-add-to-bag-tapped', payload);
        await addProductToBag(product, 1);
      }
    },
  };
}

function useProductDetailsNavigation({ baseProductSlug, store }: { baseProductSlug: string; store?: Store }) {
  const router = useRouter();
  const { isCartEmpty } = useCart();
  return {
    navigateBack: useNavigateBack(),
    navigateToLocationSearch() {
      // With dishes in the bag, the menu's own search opens. It asks whether the bag moves to the new place or stays.
      if (!isCartEmpty) return router.dismissTo('/locations');
      router.navigate({
        pathname: '/product-details/[baseProductSlug]/change-location',
        params: { baseProductSlug },
      });
    },
    navigateToCustomization({ slug, restaurant }: ProductForRestaurant) {
      const place = store?.addressId ? { addressId: store.addressId } : { restaurantSlug: restaurant.slug };
      router.navigate(getCustomizationHref({ ...place, productSlug: slug }));
    },
  };
}
