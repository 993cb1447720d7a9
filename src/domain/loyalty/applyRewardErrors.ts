/*
 * Finds the words for a reward that couldn't be applied. The function checks the broadest causes
 * first: a failed request, another type of result, several reasons, then the one reason or code
 * that is left. For that code it prefers the brand's text over the app's translated one, and
 * finally puts the required channel and days into the placeholders. The tables of messages are
 * constant; only the brand's texts and the locale vary.
 */
import type { CombinedError } from '@urql/core';
import { type MessageDescriptor, useIntl } from 'react-intl';

import type {
  ApplyRewardFailureCode,
  ApplyRewardFailureMetadata,
  ValidateRewardFailureCode,
} from '@/order-api/schemaTypes.generated';

/** The brand can replace each text. The fields of this content type have the errors' codes as names. */
export const APPLY_REWARD_ERROR_MESSAGES_CONTENT_TYPE = 'applyRewardErrorMessages';

/**
 * Codes that share this text must refer to this very object. The lookup compares by identity to
 * decide whether the brand's general text applies, and a copy with the same words would miss it.
 */
const notApplicable: MessageDescriptor = {
  id: 'tcRZEj',
  defaultMessage:
    'This order might not meet the conditions of the reward selected, so it will not be applied at checkout.',
};

/**
 * For cases that no single reason describes: the request failed, or several reasons came together.
 */
const genericMessages = {
  NETWORK_ERROR: {
    id: '/nBoAO',
    defaultMessage: 'Something went wrong with the reward. Please try to apply the reward again.',
  },
  REWARD_MULTIPLE_ERRORS: {
    id: 'shSEah',
    defaultMessage:
      'This order might not meet the conditions of the reward selected, so it will not be applied at checkout.',
  },
} as const;

/** The app replaces "(channel)" and "(days)" by the reward's conditions, also in the brand's texts. */
const messagesByCode: Readonly<Record<ApplyRewardFailureCode | ValidateRewardFailureCode, MessageDescriptor>> = {
  CART_NOT_FOUND: notApplicable,
  LOYALTY_LOCATION_NOT_FOUND: notApplicable,
  LOYALTY_NOT_PROCESSED: notApplicable,
  LOYALTY_PROGRAM_UNAVAILABLE: notApplicable,
  REWARD_NOT_APPLICABLE: notApplicable,
  REWARD_EXPIRED: {
    id: '33XpG1',
    defaultMessage: 'Your selected reward has expired and will not be applied at checkout.',
  },
  REWARD_NOT_FOUND: {
    id: 'Y3T0M9',
    defaultMessage: 'We were unable to apply your selected reward, so it will not be applied at checkout.',
  },
  RESTAURANT_NOT_ACCEPTING_ORDERS: {
    id: 'XoUfuA',
    defaultMessage: 'Online ordering is currently unavailable at this location.',
  },
  MISSING_SKU: {
    id: 'y9lpBP',
    defaultMessage:
      'This order does not meet the conditions of the reward selected, please add required item to apply the reward.',
  },
  PRICE_MINIMUM: {
    id: 'JOAzav',
    defaultMessage:
      'This order does not meet the price minimum of the reward selected, please adjust your cart to apply the reward.',
  },
  PRICE_MAXIMUM: {
    id: 'q1Dlsf',
    defaultMessage:
      'This order does not meet the price maximum of the reward selected, please adjust your cart to apply the reward.',
  },
  TIME_RESTRICTION: {
    id: 'DZpJT2',
    defaultMessage: 'This order does not meet the time restriction(s) of the reward selected.',
  },
  CHANNEL_RESTRICTION: {
    id: '8qazkM',
    defaultMessage:
      'This order does not meet the conditions of the reward selected, please switch to a (channel) order to apply the reward.',
  },
  DAY_RESTRICTION: {
    id: 'e1Ub/S',
    defaultMessage: 'This offer is valid to redeem on (days). Please apply this reward on a valid day.',
  },
};

/** Weekdays, in the order API's numbering. */
const weekdays: readonly MessageDescriptor[] = [
  { id: 'Z3Jm/P', defaultMessage: 'Monday' },
  { id: 'E/q5Ip', defaultMessage: 'Tuesday' },
  { id: 'kuS2nj', defaultMessage: 'Wednesday' },
  { id: 'BEK/bu', defaultMessage: 'Thursday' },
  { id: 'Uws9hY', defaultMessage: 'Friday' },
  { id: 'NGbgou', defaultMessage: 'Saturday' },
  { id: 'bFT7le', defaultMessage: 'Sunday' },
];

/** What happened when a guest wanted to use a reward. */
export interface ApplyRewardResult {
  /**
   * Only 'RewardNotApplied' leads to the fields below; with another type name they are ignored.
   */
  __typename: string;
  failureCode?: ApplyRewardFailureCode | null;
  /**
   * These take precedence over the failure code, which counts only when this list is empty or
   * missing.
   */
  failureReasons?: readonly ValidateRewardFailureCode[] | null;
  failureMetadata?: ApplyRewardFailureMetadata | null;
}

/**
 * Null and a missing field both mean that the brand has written nothing; an empty string is a
 * text.
 */
type BrandMessages = Readonly<Partial<Record<string, string | null>>>;

/** Gives a function that words why a reward was refused. */
export function useApplyRewardErrorMessage({ messages }: { messages?: BrandMessages }) {
  const { formatMessage } = useIntl();

  const getText = (code: keyof typeof messagesByCode): string => {
    // The type promises an entry for every code, but the API may send one that this app doesn't
    // know yet.
    const usualMessage = messagesByCode[code] ?? notApplicable;
    // Codes without a specific text in the app can also use the brand's general one.
    // REWARD_EXPIRED has its own, so for it this stays undefined and the brand's general text
    // can't hide the more precise reason.
    const defaultText = usualMessage === notApplicable ? messages?.REWARD_NOT_APPLICABLE : undefined;
    // The order is the brand's text for the code, its general text, then the app's. With ??
    // instead of || an empty brand text is kept.
    return messages?.[code] ?? defaultText ?? formatMessage(usualMessage);
  };
  const getGenericText = (code: keyof typeof genericMessages): string =>
    messages?.[code] ?? formatMessage(genericMessages[code]);

  return (result?: ApplyRewardResult | null, error?: CombinedError): string => {
    // An error wins even over a result that came with it, since that result may be incomplete.
    if (error || !result) return getGenericText('NETWORK_ERROR');
    if (result.__typename !== 'RewardNotApplied') return getText('REWARD_NOT_APPLICABLE');

    // Only the number of further reasons matters. With two or more, naming just the first would
    // suggest that fixing it is enough.
    const [reason, ...moreReasons] = result.failureReasons ?? [];
    if (moreReasons.length > 0) return getGenericText('REWARD_MULTIPLE_ERRORS');
    if (!reason) return getText(result.failureCode ?? 'REWARD_NOT_APPLICABLE');

    const { requiredChannel, requiredDays } = result.failureMetadata ?? {};
    // Position 0 is Monday. A number outside the table becomes an empty array, which flatMap
    // drops: [0, 9, 2] gives Monday and Wednesday.
    const days = requiredDays?.flatMap((day) => weekdays[day] ?? []).map((day) => formatMessage(day)) ?? [];
    // The replacements are functions because replaceAll would treat signs such as $& in a plain
    // string as patterns. A missing channel or list of days leaves the placeholder's spot empty.
    return getText(reason)
      .replaceAll('(channel)', () => requiredChannel ?? '')
      .replaceAll('(days)', () => days.join(', '));
  };
}
