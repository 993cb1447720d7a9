import { useRouter } from 'expo-router';

import { getCustomizationHref } from './addresses';

interface PastDish {
  lineItemId: string;
  addressId?: string | null;
  restaurantSlug?: string | null;
  customName?: string | null;
  product?: { slug?: string | null } | null;
}

/** Gives a function that opens a dish with the choices of a past order. */
export function useNavigateToReorderCustomization({
  shouldUseModalNavigation = false,
  shouldReplaceScreen = false,
} = {}): (dish: PastDish) => void {
  const router = useRouter();
  return ({ lineItemId, addressId, restaurantSlug, customName, product }) => {
    const href = getCustomizationHref({
      addressId: addressId || undefined,
      restaurantSlug,
      productSlug: product?.slug,
      reorderLineItemId: lineItemId,
      name: customName,
    });
    if (shouldUseModalNavigation && shouldReplaceScreen) router.replace(href);
    else router.navigate(href);
  };
}
