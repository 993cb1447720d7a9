import { usePathname, useRouter } from 'expo-router';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useIntl } from 'react-intl';
import { type Client, useClient } from 'urql';

import { useCheckIfStillHere } from '@/device/useCheckIfStillHere';
import type { CustomerCreditsQuery } from '@/domain/customer/CustomerCredits.generated';
import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import { LoyaltyInfoDocument, type LoyaltyInfoQuery } from '@/domain/loyalty/LoyaltyProfile.generated';
import { useSetOwnParams } from '@/domain/navigation/useSetOwnParams';
import { useIsLoggedIn } from '@/domain/session/authState';
import { useTelemetry } from '@/domain/telemetry/telemetry';
import { getApiError } from '@/order-api/getApiError';
import { askAnew, LONGEST_LOOK_BEFORE_MS, sendOnce } from '@/order-api/requests';
import { CreditType } from '@/order-api/schemaTypes.generated';
import { type NoticeBannerEntry, useNoticeBannersStackContext, usePushWhenGone } from '@/plinth/notices';
import { useResponsive } from '@/plinth/theme/useResponsive';

import { SubmitPromoCodeDocument, type SubmitPromoCodeMutation } from './SubmitPromoCode.generated';

/** The telemetry of codes. `entryPoint` is the address of the screen. */
export function usePromoCodeTelemetry() {
  const { track } = useTelemetry();
  return {
    monitorPromoCodeEntered: (entryPoint: string) => track('payment_promo.entered', { entryPoint }),
    monitorPromoCodeAttemptApply: (entryPoint: string) => track('payment_promo.apply_attempted', { entryPoint }),
    monitorPromoCodeApplied: (codeType: string, entryPoint: string) =>
      track('payment_promo.code_applied', { codeType, entryPoint }),
    monitorPromoCodeFailed: (userError: string, systemError: string | undefined, entryPoint: string) =>
      track('payment_promo.codes_failed', { userError, systemError, entryPoint }),
  };
}

/** Reads the ids of the customer's rewards; undefined when there is no answer. */
async function fetchRewardIds(client: Client, limitMs?: number): Promise<string[] | undefined> {
  const { data, error } = await askAnew<LoyaltyInfoQuery>(client, LoyaltyInfoDocument, { limitMs });
  return error ? undefined : (data?.loyaltyProfile?.rewards ?? []).map(({ id }) => id);
}

/**
 * The last code whose answer got lost, with the rewards that the customer had before the first attempt. They are missing
 * when they couldn't be read in time.
 */
const unsettledCodes = new WeakMap<Client, { code: string; rewardIds?: string[] }>();

/** Gives a function that redeems a code for a reward. */
export function useSubmitPromoCode() {
  const client = useClient();
  const [fetching, setFetching] = useState(false);

  async function submitCode(code: string) {
    setFetching(true);
    const unsettled = unsettledCodes.get(client);
    const isRepeated = unsettled?.code === code;
    // The first attempt may have brought a reward already. So a later list can't replace a missing one.
    const rewardIds = isRepeated ? unsettled.rewardIds : await fetchRewardIds(client, LONGEST_LOOK_BEFORE_MS);
    const { outcome, data, error } = await sendOnce<SubmitPromoCodeMutation, string[]>(
      client,
      SubmitPromoCodeDocument,
      { input: { code } },
      {
        checkAnswer: ({ submitPromoCode: answer }) =>
          answer?.__typename === 'SubmitPromoCodeSuccessV2' ||
          // Nothing else can tell, so this was most likely the attempt whose answer got lost.
          (answer?.__typename === 'PromoCodeAlreadyApplied' && isRepeated && !rewardIds),
        doubt: {
          ask: (limitMs) => fetchRewardIds(client, limitMs),
          hasHappened: (ids) => rewardIds !== undefined && ids.some((id) => !rewardIds.includes(id)),
          // When a lost request has redeemed the code, the order API refuses the next one as "used before". After any
          // other no, a new reward has come from elsewhere.
          doubtsRefusal: (answer) =>
            !answer?.submitPromoCode || answer.submitPromoCode.__typename === 'PromoCodeAlreadyApplied',
        },
      },
    );
    if (outcome === 'unknown') unsettledCodes.set(client, { code, rewardIds });
    else unsettledCodes.delete(client);
    setFetching(false);
    const isSubmitSuccess = outcome === 'done';
    const typename = isSubmitSuccess ? 'SubmitPromoCodeSuccessV2' : data?.submitPromoCode?.__typename;
    return {
      isSubmitSuccess,
      isAlreadyApplied: typename === 'PromoCodeAlreadyApplied',
      // An error of the order API says nothing about the code.
      isUnknown: !typename,
      typename,
      data,
      error,
    };
  }

  return { submitCodeResponse: { fetching }, submitCode };
}

/** The state of the account's field for a code, and the outcome. */
export function usePromoCode(onSuccess?: () => void) {
  const { formatMessage } = useIntl();
  const router = useRouter();
  const checkIfStillHere = useCheckIfStillHere();
  const entryPoint = usePathname();
  const { currentBreakpoint } = useResponsive();
  const { push } = useNoticeBannersStackContext();
  const pushWhenGone = usePushWhenGone();
  const telemetry = usePromoCodeTelemetry();
  const { submitCodeResponse, submitCode } = useSubmitPromoCode();
  const [promoCode, setCode] = useState('');
  const [hasEntered, setHasEntered] = useState(false);
  const [promoCodeInvalid, setPromoCodeInvalid] = useState(false);
  const [isPromoCodeApplied, setIsPromoCodeApplied] = useState(false);
  const [isOutcomeUnknown, setIsOutcomeUnknown] = useState(false);

  function setPromoCode(text: string): void {
    setCode(text);
    setPromoCodeInvalid(false);
    setIsOutcomeUnknown(false);
    if (!text || hasEntered) return;
    setHasEntered(true);
    telemetry.monitorPromoCodeEntered(entryPoint);
  }

  async function submitPromoCode(): Promise<void> {
    telemetry.monitorPromoCodeAttemptApply(entryPoint);
    const { isSubmitSuccess, isAlreadyApplied, isUnknown, typename = '', error } = await submitCode(promoCode);
    setPromoCodeInvalid(!isSubmitSuccess && !isUnknown);
    setIsPromoCodeApplied(isAlreadyApplied);
    setIsOutcomeUnknown(isUnknown);
    if (!isSubmitSuccess) {
      const invalid = { id: 'vMc4m5', defaultMessage: 'This code or giftcard is not valid.' };
      const userError = formatMessage(isUnknown ? promoCodeOutcomes.unknown.message : invalid);
      telemetry.monitorPromoCodeFailed(userError, getApiError(error), entryPoint);
      return;
    }

    setCode('');
    setHasEntered(false);
    telemetry.monitorPromoCodeApplied(typename, entryPoint);
    const text = formatMessage({
      id: 'vlScdx',
      defaultMessage: 'Your promo has been added as a reward. Apply it to an active order in your bag.',
    });
    const notice: NoticeBannerEntry = { palette: 'success', text };
    if (currentBreakpoint.isXS && checkIfStillHere()) {
      // Here the field has its own screen, which closes. So the notice comes on the screen below.
      pushWhenGone(notice);
      router.back();
    } else {
      push(notice);
    }
    onSuccess?.();
  }

  return {
    promoCode,
    setPromoCode,
    submitPromoCode,
    isSubmittingPromoCode: submitCodeResponse.fetching,
    promoCodeInvalid,
    isPromoCodeApplied,
    isOutcomeUnknown,
  };
}

export const promoCodeOutcomes = {
  success: {
    palette: 'success',
    message: {
      id: 'i32F8s',
      defaultMessage: 'Promo code was successfully redeemed. A new reward has been added to your account.',
    },
  },
  already_applied: {
    palette: 'caution',
    message: { id: 'VPq1Jr', defaultMessage: 'The promo code you entered has already been redeemed.' },
  },
  failed: {
    palette: 'caution',
    message: { id: 'vHF10+', defaultMessage: 'Your promo code could not be added, it is invalid.' },
  },
  unknown: {
    palette: 'caution',
    message: {
      id: 'promoCodes.outcomeUnknown',
      defaultMessage: 'We have not heard back about your promo code. Please try again in a moment.',
    },
  },
} as const;

/** Redeems a link's code, as soon as the customer is known. */
export function usePromoCodeDeepLink(promoCode?: string): void {
  const { formatMessage } = useIntl();
  const { track } = useTelemetry();
  const { push } = useNoticeBannersStackContext();
  const isLoggedIn = useIsLoggedIn();
  const isEnabled = useFeatureFlag('DEZO-4290-promo-code-deep-link-enabled');
  const setParams = useSetOwnParams();
  const { submitCode } = useSubmitPromoCode();
  const redeemedCode = useRef<string>(undefined);

  const redeem = useEffectEvent(async (code: string) => {
    const { isSubmitSuccess, isAlreadyApplied, isUnknown } = await submitCode(code);
    if (redeemedCode.current === code) {
      // The code is removed from the address. Otherwise, loading the page again would redeem it again, and the link
      // would do nothing when it is tapped again.
      redeemedCode.current = undefined;
      setParams({ promoCode: undefined });
    }
    const failure = isAlreadyApplied ? 'already_applied' : 'failed';
    const outcome = isSubmitSuccess ? 'success' : failure;
    track(`promo_code.deep_link.${outcome}`);
    const { palette, message } = promoCodeOutcomes[isUnknown ? 'unknown' : outcome];
    push({ palette, text: formatMessage(message) });
  });

  useEffect(() => {
    if (!isLoggedIn || !isEnabled || !promoCode || promoCode === redeemedCode.current) return;
    redeemedCode.current = promoCode;
    redeem(promoCode);
  }, [promoCode, isLoggedIn, isEnabled]);
}

type Credit = NonNullable<NonNullable<CustomerCreditsQuery['currentCustomer']>['credits']>[number];

const stipendTypes: readonly unknown[] = [CreditType.InStoreOnly, CreditType.OnlineOnly];

/** Selects the credit that is valid only for some orders. The sum is in cents. */
export function useStipendCredits({ credits }: { credits: readonly (Credit | null)[] }) {
  const filteredCredits = credits.flatMap((credit) =>
    credit && stipendTypes.includes(credit.creditType) ? credit : [],
  );
  const totalCreditAmount = filteredCredits.reduce((sum, { remainingAmount }) => sum + remainingAmount, 0);
  return { filteredCredits, totalCreditAmount };
}
