import { useIntl } from 'react-intl';

import { useTelemetry } from '@/domain/telemetry/telemetry';
import { getApiError } from '@/order-api/getApiError';
import { RemoveFromCartDocument, type RemoveFromCartMutation } from './CartMutations.generated';
import { checkIfRemoved } from './cartChecks';
import { useChangeCart } from './useChangeCart';
import { useLogCartChangeCustomEvent } from './useLogCartChangeCustomEvent';

export function useRemoveLineItemFromCart({ onSuccess }: { onSuccess?: () => void } = {}) {
  const { formatMessage } = useIntl();
  const { track } = useTelemetry();
  const logCartChange = useLogCartChangeCustomEvent();
  const { changeCart, fetching } = useChangeCart();

  async function removeLineItemFromCart(lineItemId: string): Promise<void> {
    const input = { lineItemId };
    const { happened, cart, before, error } = await changeCart<RemoveFromCartMutation>('remove-line-item', {
      document: RemoveFromCartDocument,
      variables: { input },
      checkIfHappened: checkIfRemoved(input),
      doubtsRefusal: true,
    });

    if (happened) {
      const productName = before?.lineItems.find(({ id }) => id === lineItemId)?.product.name;
      if (productName && cart) logCartChange({ action: 'REMOVE', cart, productName });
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
