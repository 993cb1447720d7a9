import { act, renderHook, waitFor } from '@testing-library/react';

import { CartProviders } from '@/domain/cart/testing/CartProviders';
import { fakeOrderApi } from '@/order-api/testing/fakeOrderApi';
import { useNoticeBannersStack } from '@/plinth/notices';
import { readSentEvents } from '@/services/outside/sentEvents';

import { usePromoCode, usePromoCodeDeepLink, useStipendCredits } from './promoCodes';

jest.mock('expo-router', () => ({
  useRouter: () => ({ back: jest.fn(), setParams: jest.fn() }),
  usePathname: () => '/credit/add',
}));

let mockIsLoggedIn = true;
jest.mock('@/domain/session/authState', () => ({
  ...jest.requireActual('@/domain/session/authState'),
  useIsLoggedIn: () => mockIsLoggedIn,
}));

function useScreen() {
  usePromoCodeDeepLink('PEAS');
  return useNoticeBannersStack().map(({ text }) => text);
}

const answer = (__typename: string) => ({ SubmitPromoCode: { data: { submitPromoCode: { __typename } } } });

it.each([
  ['SubmitPromoCodeSuccessV2', { promoCode: '', promoCodeInvalid: false, isPromoCodeApplied: false }, 1],
  ['PromoCodeAlreadyApplied', { promoCode: 'PEAS', promoCodeInvalid: true, isPromoCodeApplied: true }, 0],
  ['LoyaltyScanTokenExpired', { promoCode: 'PEAS', promoCodeInvalid: true, isPromoCodeApplied: false }, 0],
])('takes %s for an answer', async (typename, state, successes) => {
  fakeOrderApi(answer(typename));
  const onSuccess = jest.fn();
  const start = readSentEvents().length;
  const { result: form } = renderHook(() => usePromoCode(onSuccess), { wrapper: CartProviders });

  for (const text of ['P', 'PEAS']) act(() => form.current.setPromoCode(text));
  await act(() => form.current.submitPromoCode());

  expect(form.current).toMatchObject(state);
  expect(onSuccess).toHaveBeenCalledTimes(successes);
  const entered = readSentEvents()
    .slice(start)
    .filter(({ details }) => details[0] === 'payment_promo.entered');
  expect(entered).toHaveLength(1);
});

it('redeems the code of a link once it is known for whom', async () => {
  mockIsLoggedIn = false;
  const { names } = fakeOrderApi(answer('PromoCodeAlreadyApplied'));
  const { result: notices, rerender } = renderHook(useScreen, { wrapper: CartProviders });
  expect(names()).not.toContain('SubmitPromoCode');

  mockIsLoggedIn = true;
  rerender();

  await waitFor(() => expect(notices.current).toEqual(['The promo code you entered has already been redeemed.']));
});

it('counts the credit that is good for some orders only', () => {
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
  const credits = [credit('ALL_NATIVE_STOREFRONTS', 500), null, credit('ONLINE_ONLY', 300)];
  const { result } = renderHook(() => useStipendCredits({ credits }));
  expect(result.current).toMatchObject({ totalCreditAmount: 300, filteredCredits: [{ creditType: 'ONLINE_ONLY' }] });
});
