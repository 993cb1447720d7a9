/*
 * Checks which text a guest gets when a reward couldn't be applied. A helper renders the hook and
 * calls the function it returns, so each case is just a result, perhaps with the brand's texts or
 * an error, and the wording expected for it.
 */
import { renderHook } from '@testing-library/react';
import { CombinedError } from '@urql/core';
import type { PropsWithChildren } from 'react';
import { IntlProvider } from 'react-intl';

import { type ApplyRewardResult, useApplyRewardErrorMessage } from './applyRewardErrors';

const wrapper = ({ children }: PropsWithChildren) => (
  <IntlProvider locale="en-US" defaultLocale="en-US">
    {children}
  </IntlProvider>
);

function word(result?: ApplyRewardResult, messages?: Record<string, string>, error?: CombinedError) {
  const { result: hook } = renderHook(() => useApplyRewardErrorMessage({ messages }), { wrapper });
  return hook.current(result, error);
}

/**
 * Fills in the type name that makes the hook look at codes and reasons at all.
 */
const refused = (fields: Omit<ApplyRewardResult, '__typename'>) => ({ __typename: 'RewardNotApplied', ...fields });
/**
 * The texts for a reward that isn't applicable and for several reasons are the same, so this
 * pattern can't tell them apart.
 */
const usual = /^This order might not meet the conditions/;

// Two reasons outweigh the code REWARD_EXPIRED, while an empty list lets the code decide. In the
// last row day 9 has no weekday and is dropped, so 0, 2 and 4 remain as Monday, Wednesday and
// Friday.
it.each<[ApplyRewardResult | undefined, RegExp | string]>([
  [undefined, /^Something went wrong with the reward/],
  [{ __typename: 'ValidationError' }, usual],
  [refused({}), usual],
  [refused({ failureCode: 'REWARD_EXPIRED', failureReasons: [] }), /has expired/],
  [refused({ failureCode: 'REWARD_EXPIRED', failureReasons: ['PRICE_MINIMUM', 'MISSING_SKU'] }), usual],
  [
    refused({ failureReasons: ['CHANNEL_RESTRICTION'], failureMetadata: { requiredChannel: 'Pickup' } }),
    /a Pickup order/,
  ],
  [
    refused({ failureReasons: ['DAY_RESTRICTION'], failureMetadata: { requiredDays: [0, 9, 2, 4] } }),
    'This offer is valid to redeem on Monday, Wednesday, Friday. Please apply this reward on a valid day.',
  ],
])('words %j', (result, text) => {
  expect(word(result)).toMatch(text);
});

it('takes a lost connection for the reason, whatever came with it', () => {
  const error = new CombinedError({ networkError: new Error('offline') });
  expect(word(refused({ failureCode: 'REWARD_EXPIRED' }), undefined, error)).toMatch(/^Something went wrong/);
});

it("prefers the brand's own texts, also an empty one", () => {
  const messages = { CHANNEL_RESTRICTION: 'Only for (channel)!', REWARD_NOT_APPLICABLE: '' };
  const channel = {
    failureReasons: ['CHANNEL_RESTRICTION'],
    failureMetadata: { requiredChannel: 'Delivery' },
  } as const;
  expect(word(refused(channel), messages)).toBe('Only for Delivery!');
  // This code has no brand text of its own, so the one for REWARD_NOT_APPLICABLE applies. Being
  // empty, it still counts as written.
  expect(word(refused({ failureCode: 'LOYALTY_NOT_PROCESSED' }), messages)).toBe('');
});
