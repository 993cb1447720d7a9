import { useEffect, useEffectEvent } from 'react';
import { useIntl } from 'react-intl';
import { useClient } from 'urql';

import { LoyaltyOfferOptInOnFocusDocument } from '@/domain/loyalty/Offers.generated';
import { offerOutcomeUnknown, takeOffer } from '@/domain/loyalty/takeOffer';
import { LOYALTY_HOME_SCREEN } from '@/domain/loyalty/useLoyaltyContent';
import { useOwnParams } from '@/domain/navigation/useOwnParams';
import { useSetOwnParams } from '@/domain/navigation/useSetOwnParams';
import { usePostLoginRedirectHref } from '@/domain/session/authState';
import { useTelemetry } from '@/domain/telemetry/telemetry';
import { ChallengeStatus } from '@/order-api/schemaTypes.generated';
import { useNoticeBannersStackContext } from '@/plinth/notices';

const messages = {
  started: { id: '7GWe3D', defaultMessage: 'You have successfully opted in to this challenge' },
  failed: { id: 'HIDVpp', defaultMessage: 'An error occurred while opting in to this challenge' },
};

/** Accepts the challenge that a link to the rewards tab names, once for each link. */
export function useOptInChallengeOnFocus(): void {
  const { formatMessage } = useIntl();
  const setParams = useSetOwnParams();
  const { push } = useNoticeBannersStackContext();
  const { challengeId, optIn } = useOwnParams();
  const client = useClient();
  const wantedId = optIn === 'true' ? challengeId : undefined;
  const returnHref = usePostLoginRedirectHref();

  const optInOnce = useEffectEvent(async (id: string) => {
    // A sign-in that began here leads back to this link. It opens in a new screen, which then accepts the offer.
    if (returnHref?.includes('optIn=')) return;
    // The parameters are removed before the request, because the screen renders several times while it runs.
    setParams({ challengeId: undefined, optIn: undefined });
    const { status, isUnknown } = await takeOffer(client, LoyaltyOfferOptInOnFocusDocument, id);
    const isStarted = status === ChallengeStatus.Started;
    const failure = isUnknown ? offerOutcomeUnknown : messages.failed;
    push({
      palette: isStarted ? 'success' : 'caution',
      text: formatMessage(isStarted ? messages.started : failure),
    });
  });

  useEffect(() => {
    if (wantedId) optInOnce(wantedId);
  }, [wantedId]);
}

/** Reports once that the welcome message has led to this screen. */
export function useLoyaltyHomeScreenReferrer(): void {
  const setParams = useSetOwnParams();
  const { track } = useTelemetry();
  const { referrer } = useOwnParams();
  const hasNavigated = referrer?.startsWith(LOYALTY_HOME_SCREEN.REFERRERS.ONBOARDING) ?? false;

  const trackOnce = useEffectEvent(() => {
    track('diroruvud.onboarding.navigate-to-rewards');
    setParams({ referrer: undefined });
  });
  useEffect(() => {
    if (hasNavigated) trackOnce();
  }, [hasNavigated]);
}
