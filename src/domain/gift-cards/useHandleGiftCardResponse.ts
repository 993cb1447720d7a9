import type { CombinedError } from '@urql/core';
import { useIntl } from 'react-intl';

import { useTelemetry } from '@/domain/telemetry/telemetry';
import { checkIfAwsWafChallengeError } from '@/order-api/errors/errorChecks';
import { getApiError } from '@/order-api/getApiError';
import { checkIfLost } from '@/order-api/requests';
import { useNoticeBannersStackContext } from '@/plinth/notices';

interface Redemption {
  /** The order API's answer to `redeemGiftCard`. */
  response?: { __typename: string } | null;
  error?: CombinedError;
  /** The screen on which the guest typed the card's code. */
  source: 'account' | 'bag';
}

/** The notices' ids keep the same refusal from being shown twice. */
const refusals = {
  UnableToRedeemGiftCardError: {
    id: 'unable-to-redeem-gift-card-error-banner',
    message: { id: 'gift-card.unable', defaultMessage: 'Unable to redeem gift card. Please try again later.' },
  },
  NoBalanceGiftCardError: {
    id: 'no-balance-gift-card-error-banner',
    message: {
      id: 'gift-card.noBalance',
      defaultMessage: 'This gift card has no remaining balance to transfer to your digital account.',
    },
  },
  InvalidGiftCardError: {
    id: 'invalid-gift-card-error-banner',
    message: { id: 'gift-card.invalid', defaultMessage: 'This code or gift card is not valid.' },
  },
  GiftCardAssociatedWithAnotherAccountError: {
    id: 'already-applied-gift-card-error-banner',
    message: { id: 'gift-card.alreadyApplied', defaultMessage: 'This code or gift card has already been applied.' },
  },
} as const;

const outcomeUnknown = {
  id: 'gift-card-outcome-unknown-banner',
  message: {
    id: 'gift-card.outcomeUnknown',
    defaultMessage: 'We have not heard back about this gift card. Please look at your credit before you try again.',
  },
};

const findRefusal = (name?: string) => Object.entries(refusals).find(([typename]) => typename === name)?.[1];

/** Gives the functions that tell a guest the outcome of a gift card, and that remove such a notice. */
export function useHandleGiftCardResponse() {
  const { formatMessage } = useIntl();
  const { track } = useTelemetry();
  const { push, remove } = useNoticeBannersStackContext();

  /** Call this before the next attempt. Otherwise, the old notice would hide that the same refusal comes again. */
  const removeRefusal = () => {
    for (const { id } of [outcomeUnknown, ...Object.values(refusals)]) remove(id);
  };

  /** Gives whether the card's value was added. */
  const handleGiftCardResponse = async ({ response, error, source }: Redemption): Promise<boolean> => {
    const result = response?.__typename;
    const failure = checkIfLost(error) ? outcomeUnknown : refusals.UnableToRedeemGiftCardError;
    const refusal = error ? failure : findRefusal(result);
    if (result === 'GiftCardBalance') {
      track('gift-card.redemption.success', { source });
      const text = formatMessage({ id: 'WjfEW+', defaultMessage: 'Credit added successfully' });
      push({ palette: 'success', text });
      return true;
    }

    const isChallengeError = checkIfAwsWafChallengeError(error);
    track('gift-card.redemption.failure', {
      source,
      systemError: getApiError(error),
      userError: result,
      isChallengeError,
    });
    if (refusal) push({ id: refusal.id, palette: 'caution', text: formatMessage(refusal.message) }, true);
    return false;
  };

  return { handleGiftCardResponse, removeRefusal };
}
