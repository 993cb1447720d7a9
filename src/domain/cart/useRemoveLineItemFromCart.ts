import { useIntl } from 'react-intl';

import { useTelemetry } from '@/domain/telemetry/telemetry';
import { getApiError } from '@/order-api/getApiError';

import { useRemoveFromCartMutation } from './CartMutations.generated';
import { useCart } from './useCart';
import { useChangeCart } from './useChangeCart';
import { useLogCartChangeCustomEvent } from './useLogCartChangeCustomEvent';

export function useRemoveLineItemFromCart({ onSuccess }: { onSuccess?: () => void } = {}) {
  const { formatMessage } = useIntl();
  const { track } = useTelemetry();
  const logCartChange = useLogCartChangeCustomEvent();
  const { cart } = useCart();
  const [{ fetching }, removeLineItem] = useRemoveFromCartMutation();
  const changeCart = useChangeCart();

  async function removeLineItemFromCart(lineItemId: string): Promise<void> {
    // The answer's cart no longer has it.
    const productName = cart?.lineItems.find(({ id }) => id === lineItemId)?.product.name;
    const { data, error } = await changeCart('remove-line-item', () => removeLineItem({ input: { lineItemId } }));
    const result = data?.removeFromCart;

    if (result?.__typename === 'RemoveFromCartSuccess') {
      if (productName) logCartChange({ action: 'REMOVE', cart: result.cart, productName });
      onSuccess?.();
      return;
    }

    const userError = formatMessage({
      id: 'sgUwXD',
      defaultMessage: 'Something went wrong, try again in a few moments...',
    });
    track('bag.remove.failure', { userError, systemError: getApiError(error) });
  }

  return { removeLineItemFromCart, fetching };
}
