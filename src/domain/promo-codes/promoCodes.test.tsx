/*
 * Checks how promo codes are redeemed from a form and from a link, against a fake order API, and
 * how stipend credits are added up. A test sets the API's answers, renders a hook within the
 * cart's providers, submits and looks at the form's state, the notices or the navigation. Answers
 * can be swapped while a request runs, which is how rewards arrive or connections break halfway.
 * The mocks for navigation and login live as long as the module, so tests that change them depend
 * on their order and clear old calls first.
 */
import { act, render, renderHook, waitFor } from '@testing-library/react';

import { CartProviders } from '@/domain/cart/testing/CartProviders';
import { fakeOrderApi } from '@/order-api/testing/fakeOrderApi';
import { useNoticeBannersStack } from '@/plinth/notices';
import { setWindowSize } from '@/plinth/theme/setWindowSize';
import { readSentEvents } from '@/services/outside/sentEvents';

import { usePromoCode, usePromoCodeDeepLink, useStipendCredits } from './promoCodes';

const mockBack = jest.fn();
const mockNavigation = { isFocused: jest.fn(() => true), setParams: jest.fn() };
// The factory may run before the constants above have values. They are read only inside these
// functions, when a hook calls them.
jest.mock('expo-router', () => ({
  useRouter: () => ({ back: mockBack }),
  useNavigation: () => mockNavigation,
  usePathname: () => '/credit/add',
}));

/**
 * Read anew at each render, so a test signs the customer in by setting this and rendering again.
 */
let mockIsLoggedIn = true;
jest.mock('@/domain/session/authState', () => ({
  ...jest.requireActual('@/domain/session/authState'),
  useIsLoggedIn: () => mockIsLoggedIn,
}));

/**
 * Stands for a screen opened by a link. The texts of the notices are the only result, as a link
 * has no form to show its outcome.
 */
function useScreen(promoCode?: string) {
  usePromoCodeDeepLink(promoCode);
  return useNoticeBannersStack().map(({ text }) => text);
}

/**
 * Keyed by the name of the operation, so it can also be merged into `api.answers` to change the
 * answer later.
 */
const answer = (__typename: string) => ({ SubmitPromoCode: { data: { submitPromoCode: { __typename } } } });

// Success empties the field and calls `onSuccess` once. A code that was already applied is marked
// invalid and applied, and any other answer here only invalid. The text stays in both cases.
it.each([
  ['SubmitPromoCodeSuccessV2', { promoCode: '', promoCodeInvalid: false, isPromoCodeApplied: false }, 1],
  ['PromoCodeAlreadyApplied', { promoCode: 'PEAS', promoCodeInvalid: true, isPromoCodeApplied: true }, 0],
  ['LoyaltyScanTokenExpired', { promoCode: 'PEAS', promoCodeInvalid: true, isPromoCodeApplied: false }, 0],
])('handles the answer %s', async (typename, state, successes) => {
  fakeOrderApi(answer(typename));
  const onSuccess = jest.fn();
  const start = readSentEvents().length;
  const { result: form } = renderHook(() => usePromoCode(onSuccess), { wrapper: CartProviders });

  // Typing takes two steps, yet the event for an entered code may be sent only once. `start`
  // leaves out the events of earlier cases.
  for (const text of ['P', 'PEAS']) act(() => form.current.setPromoCode(text));
  await act(() => form.current.submitPromoCode());

  expect(form.current).toMatchObject(state);
  expect(onSuccess).toHaveBeenCalledTimes(successes);
  const entered = readSentEvents()
    .slice(start)
    .filter(({ details }) => details[0] === 'payment_promo.entered');
  expect(entered).toHaveLength(1);
});

const reward = (id: string) => ({
  ...{ __typename: 'Reward', id, name: id, expirationDate: null, rewardType: 'PROMO', redeemable: true },
  ...{ redeemableAt: null, redemptionChannel: null, terms: null, assetUrl: null },
});
/**
 * The answer to a query for rewards. Only the ids differ between two profiles, so 'new' beside
 * 'old' is what a redeemed code looks like.
 */
const profile = (...ids: string[]) => ({
  data: {
    ...{ currentCustomer: null, challenges: null },
    loyaltyProfile: {
      ...{ __typename: 'LoyaltyProfile', customerId: '7', loyaltyId: '8', points: null, tier: null },
      ...{ pointsRewards: null, rewards: ids.map(reward) },
    },
  },
});

it.each([
  ['InvalidPromoCode', true],
  ['ValidationError', true],
  // A browser may send a request twice, and shows only the second answer.
  ['PromoCodeAlreadyApplied', false],
])('when a reward arrives at the same moment, the answer %s makes a code invalid: %s', async (typename, isInvalid) => {
  const api = fakeOrderApi({
    LoyaltyInfo: profile('old'),
    // Adds the reward while the code is being submitted, so the rewards differ before and after.
    // That turns "already applied" into a success, but doesn't outweigh an answer that rejects the
    // code itself.
    SubmitPromoCode() {
      api.answers.LoyaltyInfo = profile('old', 'new');
      return answer(typename).SubmitPromoCode;
    },
  });
  const { result: form } = renderHook(usePromoCode, { wrapper: CartProviders });
  act(() => form.current.setPromoCode('PEAS'));
  await act(() => form.current.submitPromoCode());
  expect(form.current.promoCodeInvalid).toBe(isInvalid);
});

describe('a code whose answer gets lost', () => {
  const lost = new Error('Network request failed');
  /** The order API redeems the code, but its answer gets lost. Afterwards, the order API may be out of reach. */
  function loseAnswer({ isOutOfReach = false } = {}) {
    const api = fakeOrderApi({
      LoyaltyInfo: profile('old'),
      SubmitPromoCode() {
        // The redemption happens although the request fails. Out of reach, the rewards can't be
        // read either, so nothing shows whether it worked.
        api.answers.LoyaltyInfo = isOutOfReach ? lost : profile('old', 'new');
        return lost;
      },
    });
    return api;
  }

  beforeEach(() => jest.useFakeTimers());
  afterEach(() => jest.useRealTimers());

  it('counts as redeemed when there is a new reward', async () => {
    loseAnswer();
    const { result: form } = renderHook(usePromoCode, { wrapper: CartProviders });
    act(() => form.current.setPromoCode('PEAS'));
    await act(() => form.current.submitPromoCode());
    expect(form.current).toMatchObject({ promoCode: '', promoCodeInvalid: false, isOutcomeUnknown: false });

    // Starts over with only the old reward, this time for a code from a link.
    loseAnswer();
    const { result: notices } = renderHook(useScreen, { wrapper: CartProviders, initialProps: 'PEAS' });
    await act(() => jest.advanceTimersByTimeAsync(100));
    expect(notices.current).toEqual([expect.stringContaining('successfully redeemed')]);
  });

  // The second press finds the code already applied and both rewards there. What counts are the
  // rewards from before the first press: if 'new' was missing then, or nobody could read them, the
  // code counts as redeemed by this customer. If 'new' was there already, the code brought nothing
  // and counts as used.
  it.each([
    ['has the new reward', profile('old'), { promoCode: '', isPromoCodeApplied: false }],
    ['had rewards that nobody could read', lost, { promoCode: '', isPromoCodeApplied: false }],
    ['has no new reward', profile('old', 'new'), { promoCode: 'PEAS', isPromoCodeApplied: true }],
  ])('is called neither invalid nor used until it is known that the customer %s', async (_, before, end) => {
    const api = loseAnswer({ isOutOfReach: true });
    api.answers.LoyaltyInfo = before;
    const { result: form } = renderHook(usePromoCode, { wrapper: CartProviders });
    act(() => form.current.setPromoCode('PEAS'));
    // The clock has to move while the code is being submitted. Timers are fake, so waiting for the
    // submission alone would never end if it pauses between tries.
    const apply = () => act(() => Promise.all([form.current.submitPromoCode(), jest.advanceTimersByTimeAsync(10_000)]));
    await apply();
    const unknown = { promoCode: 'PEAS', promoCodeInvalid: false, isPromoCodeApplied: false, isOutcomeUnknown: true };
    expect(form.current).toMatchObject(unknown);

    Object.assign(api.answers, answer('PromoCodeAlreadyApplied'), { LoyaltyInfo: profile('old', 'new') });
    await apply();
    expect(form.current).toMatchObject({ ...end, isOutcomeUnknown: false });
  });
});

it('does not close a screen that was opened after the one with the code', async () => {
  setWindowSize(390);
  fakeOrderApi(answer('SubmitPromoCodeSuccessV2'));
  const { result: form } = renderHook(usePromoCode, { wrapper: CartProviders });
  mockBack.mockClear();
  // Holds for one call only. After that, the screen counts as focused again for the tests below.
  mockNavigation.isFocused.mockReturnValueOnce(false);
  await act(() => form.current.submitPromoCode());
  expect(mockBack).not.toHaveBeenCalled();
});

/**
 * Set at each render of `Screen`, so that a test can press the button from outside. It always
 * belongs to the latest visit.
 */
let submitOnScreen: () => Promise<void>;
let shownNotices: (string | undefined)[];

function Screen() {
  submitOnScreen = usePromoCode().submitPromoCode;
  return null;
}

/**
 * A new `visit` changes the key, so React discards the old `Screen` and mounts another. The
 * notices are read out here, where they outlive the screen.
 */
function App({ visit }: { visit: number }) {
  shownNotices = useNoticeBannersStack().map(({ text }) => text);
  return <Screen key={visit} />;
}

it('leaves a screen alone that was closed and opened again since the press, and tells of the success', async () => {
  setWindowSize(390);
  fakeOrderApi(answer('SubmitPromoCodeSuccessV2'));
  mockBack.mockClear();
  const { rerender } = render(<App visit={1} />, { wrapper: CartProviders });
  let end: Promise<void> | undefined;
  // The press is not awaited, so the screen can be replaced while the answer is pending. `end`
  // still belongs to the first visit. The navigation reports focus throughout, so focus alone
  // can't tell the two visits apart.
  act(() => {
    end = submitOnScreen();
  });
  rerender(<App visit={2} />);
  await act(() => end);
  expect(mockBack).not.toHaveBeenCalled();
  expect(shownNotices).toEqual([expect.stringContaining('added as a reward')]);
});

it('redeems the code of a link when the customer is known', async () => {
  mockIsLoggedIn = false;
  const { names } = fakeOrderApi(answer('PromoCodeAlreadyApplied'));
  const { result: notices, rerender } = renderHook(useScreen, { wrapper: CartProviders, initialProps: 'PEAS' });
  expect(names()).not.toContain('SubmitPromoCode');

  // The code is the same as before. Only the login has changed, and that has to be enough to
  // submit it.
  mockIsLoggedIn = true;
  rerender('PEAS');

  await waitFor(() => expect(notices.current).toEqual(['The promo code you entered has already been redeemed.']));
});

it('redeems the code of a link that is tapped again, also after an error, which does not make the code invalid', async () => {
  const failure = { SubmitPromoCode: { data: null, errors: [{ message: 'Out of order' }] } };
  const api = fakeOrderApi(failure);
  const { result: notices, rerender } = renderHook(useScreen, { wrapper: CartProviders, initialProps: 'PEAS' });
  // Plays the router: the `promoCode` given to `setParams` comes back as the hook's next argument.
  mockNavigation.setParams.mockImplementation(({ promoCode }) => rerender(promoCode));
  await waitFor(() => expect(notices.current).toEqual([expect.stringContaining('not heard back')]));

  Object.assign(api.answers, answer('SubmitPromoCodeSuccessV2'));
  // The second tap on the link. The notice about the error may still be in the stack, so the
  // success only has to be among the notices.
  rerender('PEAS');
  await waitFor(() => expect(notices.current).toContainEqual(expect.stringContaining('successfully redeemed')));
});

it('adds up the credit that is valid only for some orders', () => {
  const credit = (creditType: 'ALL_NATIVE_STOREFRONTS' | 'ONLINE_ONLY', remainingAmount: number) => ({
    __typename: 'Credit' as const,
    id: creditType,
    title: '',
    remainingAmount,
    expiresAt: null,
    storefrontEligibilityTitle: '',
    creditType,
    createdAt: '',
  });
  // The 500 are valid everywhere and the empty entry is skipped, so the total is 300 and not 800.
  const credits = [credit('ALL_NATIVE_STOREFRONTS', 500), null, credit('ONLINE_ONLY', 300)];
  const { result } = renderHook(() => useStipendCredits({ credits }));
  expect(result.current).toMatchObject({ totalCreditAmount: 300, filteredCredits: [{ creditType: 'ONLINE_ONLY' }] });
});
