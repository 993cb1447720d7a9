import { act, fireEvent, screen } from '@testing-library/react';
import { router } from 'expo-router';

import { useCustomerCredit } from '@/domain/customer/useCustomerCredit';
import { ann } from '@/domain/session/testing/ann';
import { CreditType } from '@/order-api/schemaTypes.generated';
import { setWindowSize } from '@/plinth/theme/setWindowSize';
import { readTrackedEvents } from '@/ui/testing/readTrackedEvents';

import { openAccountPage, press, type } from '../testing/openAccountPage';
import { CreditAndPromoCodesScreen } from './CreditAndPromoCodesScreen';
import { CreditDetailsScreen } from './CreditDetailsScreen';
import { CreditOverviewBalance } from './CreditOverviewBalance';

jest.mock('@/order-api/cache/storage/entryStore', () => jest.requireActual('@/order-api/cache/storage/entryStore.ts'));
jest.mock('@/domain/customer/useCustomerCredit', () => ({
  useCustomerCredit: jest.fn(jest.requireActual('@/domain/customer/useCustomerCredit').useCustomerCredit),
}));

/** Tests can't load the animation of the header's title. */
function MockPage(props: object) {
  const { PageWrapper } = jest.requireActual('@/ui/page/PageWrapper');
  return <PageWrapper {...props} withHeaderTitle={false} />;
}
jest.mock('@/ui/page/PageWrapper', () => ({ ...jest.requireActual('@/ui/page/PageWrapper'), PageWrapper: MockPage }));

const credit = (id: string, creditType: CreditType, remainingAmount: number) => ({
  ...{ __typename: 'Credit' as const, id, creditType, remainingAmount, title: id, storefrontEligibilityTitle: '' },
  ...{ createdAt: '2024-03-05T12:00:00Z', expiresAt: null },
});
const credits = [credit('Gift', CreditType.OnlineOnly, 500), credit('Till', CreditType.InStoreOnly, 150)];
const Reserve = () => <CreditOverviewBalance creditAmount={500} creditDetails={credits} />;
const answer = {
  data: {
    currentCustomer: { __typename: 'Customer', id: ann.id, availableCredit: 500, useCredit: true, credits },
  },
};
const redeemed = { data: { submitPromoCode: { __typename: 'PromoCodeAlreadyApplied' } } };

const open = (url: string, answers = {}) =>
  openAccountPage({ 'account/credit-and-promo-codes/index': CreditAndPromoCodesScreen }, url, {
    CustomerCredits: answer,
    SubmitPromoCode: redeemed,
    ...answers,
  });
const countCodes = (api: { names: () => string[] }) => api.names().filter((name) => name === 'SubmitPromoCode').length;

beforeEach(() => setWindowSize(1280));
afterEach(() => jest.restoreAllMocks());

it('lists the credit, and takes a code only when there is one', async () => {
  const api = await open('/account/credit-and-promo-codes');
  expect(await screen.findByText('$6.50')).toBeTruthy();
  expect(screen.getAllByText('03/05/2024')).toHaveLength(2);
  expect(screen.getAllByText('In-store only')).toHaveLength(1);

  const enter = () => act(async () => fireEvent.keyDown(screen.getByLabelText('Promo code'), { key: 'Enter' }));
  await type('Promo code', '  ');
  await enter();
  expect(countCodes(api)).toBe(0);
  await type('Promo code', 'PEAS');
  await enter();
  expect(await screen.findByText('This code has already been applied')).toBeTruthy();
  expect(countCodes(api)).toBe(1);
});

it('tells screen readers the amount on phones, too', async () => {
  setWindowSize(390);
  await open('/account/credit-and-promo-codes');
  expect(await screen.findByRole('link', { name: 'Total credit: $6.50' })).toBeTruthy();
});

it('keeps a typed code while the phone is turned', async () => {
  await open('/account/credit-and-promo-codes');
  await type('Promo code', 'PEAS');
  for (const width of [667, 844]) setWindowSize(width);
  expect(screen.getByLabelText<HTMLInputElement>('Promo code').value).toBe('PEAS');
});

it.each(['?promoCode=PEAS', '?promoCode=PEAS&promoCode=PEAS'])('redeems the code of a link once: %s', async (link) => {
  const api = await open(`/account/credit-and-promo-codes${link}`);
  expect(await screen.findByText('The promo code you entered has already been redeemed.')).toBeTruthy();
  expect([countCodes(api), window.location.search]).toEqual([1, '']);
});

it('removes the code of a link from its own page, when the customer has gone on meanwhile', async () => {
  let answerCode = (_: object) => {};
  const pages = { index: Reserve, 'account/credit-and-promo-codes/index': CreditAndPromoCodesScreen };
  await openAccountPage(pages, '/account/credit-and-promo-codes?promoCode=PEAS', {
    CustomerCredits: answer,
    SubmitPromoCode: () => new Promise<object>((resolve) => (answerCode = resolve)),
  });
  await act(async () => router.push('/'));
  await act(async () => answerCode(redeemed));
  await act(async () => router.back());
  expect(window.location.search).toBe('');
});

it('keeps the list of credits on the screen while it is read again', async () => {
  setWindowSize(390);
  const api = await openAccountPage({ 'credit/index': CreditDetailsScreen }, '/credit', { CustomerCredits: answer });
  expect(await screen.findByText('$6.50')).toBeTruthy();
  api.answers.CustomerCredits = () => new Promise<object>(() => {});
  await act(async () => {
    for (const type of ['offline', 'online']) fireEvent(window, new Event(type));
  });
  expect(api.names().filter((name) => name === 'CustomerCredits')).toHaveLength(2);
  expect(screen.getByText('$6.50')).toBeTruthy();
});

it('shows no amount when the credit is unknown', async () => {
  const refetchCredits = jest.fn();
  jest.mocked(useCustomerCredit).mockReturnValue({
    ...{ availableCredit: 0, useCredit: false, credits: [], isLoadingCredits: false, isCreditKnown: false },
    refetchCredits,
  });
  await open('/account/credit-and-promo-codes');
  expect(await screen.findByText('We can’t show your credit right now.')).toBeTruthy();
  expect(screen.queryByText('$0.00')).toBeNull();
  await press('button', 'Try again');
  expect(refetchCredits).toHaveBeenCalled();
});

it('shows the parts of the credit after a press, on pages with another subject', async () => {
  await openAccountPage({ index: Reserve }, '/');
  expect(screen.queryByText('Gift')).toBeNull();
  await press('button', 'View details');
  expect(screen.getByText('Gift')).toBeTruthy();
  await press('button', 'Close details');
  await press('button', 'View details');
  expect(readTrackedEvents().map(([name]) => name)).toEqual(Array(2).fill('payment_credit.view_credit'));
});
