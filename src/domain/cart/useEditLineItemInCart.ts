import { useIntl } from 'react-intl';

import { triggerHapticNotificationFeedback } from '@/device/haptics/triggerHapticNotificationFeedback';
import { useTelemetry } from '@/domain/telemetry/telemetry';
import { getApiError } from '@/order-api/getApiError';
import { EditLineItemInCartDocument, type EditLineItemInCartMutation } from './CartMutations.generated';
import type { Cart } from './cartChecks';
import { getLineItemCustomName, getModificationsInput, type Modifications } from './cartRules';
import { useChangeCart } from './useChangeCart';

interface EditRequest {
  product: { id: string; name: string };
  lineItemId: string;
  /** Without this, the dish keeps its current quantity. */
  quantity?: number;
  /** All differences from the product, not only the new ones. */
  modifications?: Modifications;
  customName?: string | null;
}

export function useEditLineItemInCart({ onSuccess }: { onSuccess?: () => void } = {}) {
  const { formatMessage } = useIntl();
  const { track } = useTelemetry();
  const { changeCart, fetching } = useChangeCart();

  async function editLineItemInCart({ product, lineItemId, quantity, modifications, customName }: EditRequest) {
    const getKeptQuantity = (cart: Cart) => cart?.lineItems.find(({ id }) => id === lineItemId)?.quantity ?? 1;
    const input = {
      productId: product.id,
      lineItemId,
      customName: getLineItemCustomName({ customName, productName: product.name }),
      ...getModificationsInput(modifications),
    };
    const end = await changeCart<EditLineItemInCartMutation>('edit-line-item', {
      document: EditLineItemInCartDocument,
      variables: (cart: Cart) => ({ input: { ...input, quantity: quantity ?? getKeptQuantity(cart) } }),
    });
    if (end.happened) {
      triggerHapticNotificationFeedback();
      onSuccess?.();
      return end;
    }

    const result = end.data?.editLineItemInCart;
    const message = result && 'message' in result ? result.message : undefined;
    const usualText = formatMessage({
      id: 'dBIAho',
      defaultMessage: 'Something went wrong, try again in a few moments...',
    });
    track('add_to_bag.failed', { userError: message ?? usualText, systemError: getApiError(end.error) });
    return end;
  }

  return { editLineItemInCart, fetching };
}
