/*
 * Runs the profile page with prepared answers to its requests, and checks what the customer sees,
 * what is sent and which events are tracked. open starts on the profile with a complete record; a
 * test passes further answers, or changes them later through api.answers. Where timing matters, an
 * answer is a promise that the test resolves itself, so that it can leave the page or return while
 * a request is open. The rules and the conversion of the birthday are checked directly, without a
 * page.
 */
import { act, screen, waitFor } from '@testing-library/react';
import { router } from 'expo-router';

import { ann } from '@/domain/session/testing/ann';
import { loadPhoneNumberTools } from '@/plinth/fields/phone-number/loadPhoneNumberTools';
import { setWindowSize } from '@/plinth/theme/setWindowSize';
import { readTrackedEvents } from '@/ui/testing/readTrackedEvents';

import { AccountScreen } from '../AccountScreen';
import { openAccountPage, press, type } from '../testing/openAccountPage';
import { ProfileScreen } from './ProfileScreen';
import { getProfileInput, getProfileValues, profileRules } from './profileValues';

// The full file name decides which file is loaded, whatever the path without .ts would lead to.
jest.mock('@/order-api/cache/storage/entryStore', () => jest.requireActual('@/order-api/cache/storage/entryStore.ts'));
// Gives the real tools, but as a mock function, so that one test can make a single call hang.
jest.mock('@/plinth/fields/phone-number/loadPhoneNumberTools', () => ({
  loadPhoneNumberTools: jest.fn(async () => jest.requireActual('@/plinth/fields/phone-number/phoneNumberTools')),
}));

/** Tests can't load the animation of the header's title. */
function MockPage(props: object) {
  // Loaded with requireActual, because the mocked module would give MockPage again, which would
  // then render itself without end.
  const { PageWrapper } = jest.requireActual('@/ui/page/PageWrapper');
  return <PageWrapper {...props} withHeaderTitle={false} />;
}
// Jest moves this call above the imports and lets its factory use only outer names that begin with
// "mock", in any case. MockPage must keep such a name.
jest.mock('@/ui/page/PageWrapper', () => ({ ...jest.requireActual('@/ui/page/PageWrapper'), PageWrapper: MockPage }));

const record = {
  ...{ __typename: 'Customer' as const, id: ann.id, firstName: 'Ann', lastName: 'O’Hara', email: 'ann@example.com' },
  ...{ phoneNumber: '2125550142', zipCode: '10014', birthday: '1990-03-07' },
};
/**
 * Replaces single fields and keeps the record complete, as the form expects it.
 */
const profile = (changes = {}) => ({ data: { currentCustomer: { ...record, ...changes } } });
const saved = (customer: object | null) => ({
  data: { updateCustomer: { __typename: 'UpdateCustomerResponse', customer } },
});

/**
 * The menu is there too, so that tests can leave the profile and come back.
 */
const routes = { '(tabs)/account/info/index': ProfileScreen, '(tabs)/account/menu/index': AccountScreen };
/**
 * The given answers come last, so a test can also replace the one with the profile.
 */
const open = (answers = {}) =>
  openAccountPage(routes, '/account/info', { CustomerProfileFields: profile(), ...answers });

const getText = (label: string) => screen.getByLabelText<HTMLInputElement>(label).value;
/**
 * Reads the mark and not the disabled property, as the button stays enabled to keep the focus.
 * This throws while no button is named "Save", so during a save it has to be called within
 * waitFor.
 */
const canSave = () => screen.getByRole('button', { name: 'Save' }).ariaDisabled !== 'true';

beforeEach(() => {
  jest.spyOn(console, 'info').mockImplementation();
  // At this width the menu and the profile are separate pages. At 844, the menu's route shows the
  // profile as well.
  setWindowSize(390);
});
afterEach(() => jest.restoreAllMocks());

it.each([
  ['firstName', '', 'firstNameMissing'],
  ['lastName', 'Anne-Marie', 'nameCharactersInvalid'],
  ['firstName', 'a'.repeat(51), 'nameTooLong'],
  ['firstName', 'Ann Marie', undefined],
  ['phoneNumber', '', 'phoneNumberMissing'],
  ['phoneNumber', '212555014', 'phoneNumberInvalid'],
  ['zipCode', '12', 'zipCodeInvalid'],
  ['zipCode', '10014', undefined],
] as const)('finds the error of the %s "%s"', (field, value, fault) => {
  // Undefined means that the value is valid. "Ann Marie" with a space passes as a first name,
  // while the nine digits of 212555014 are too few for a phone number.
  expect(profileRules[field](value)).toBe(fault);
});

it.each([
  ['1990-03-07', '03/07', '1752-03-07'],
  ['someday', '', ''],
  [null, '', ''],
])('shows the birthday %s without its year, and sends it so', (birthday, shown, sent) => {
  // The year is lost on the way: 1990-03-07 is shown as 03/07 and sent as 1752-03-07. A text that
  // is no date gives an empty birthday, just like null.
  const values = getProfileValues({ ...record, birthday });
  expect([values.birthday, getProfileInput(values).birthday]).toEqual([shown, sent]);
});

it('saves the changed fields, and checks no others', async () => {
  const api = await open({ UpdateCustomerProfile: saved({ ...record, firstName: 'Anna' }) });
  await type('First name', 'Anna');
  expect(canSave()).toBe(true);
  await press('button', 'Save');
  // The button is marked as disabled again once the form has taken over the saved record, so this
  // waits for the whole save.
  await waitFor(() => expect(canSave()).toBe(false));
  // Checks two things at once: the focus has moved to the button, and the button isn't really
  // disabled, as :enabled wouldn't match then.
  expect(screen.getByRole('button', { name: 'Save' }).matches(':focus:enabled')).toBe(true);
  // All the fields are sent, not just the changed one, and the phone number goes out as
  // contactNumber.
  expect(api.requests.find(({ name }) => name === 'UpdateCustomerProfile')?.variables.input).toEqual({
    ...{ firstName: 'Anna', lastName: 'O’Hara', contactNumber: '2125550142', zipCode: '10014', birthday: '1752-03-07' },
  });
  // The exact list also shows that no failure was tracked.
  expect(readTrackedEvents()).toEqual([['account.profile_saved', { changedFields: ['firstName'] }]]);
});

it('keeps the input while a turned phone shows the menu', async () => {
  setWindowSize(844);
  // Opens the menu and not the profile: in the wide window, the form appears there too.
  await openAccountPage(routes, '/account/menu', { CustomerProfileFields: profile() });
  await type('First name', 'Anna');
  // The narrow window takes the form off the screen and the wide one brings it back. The text
  // typed before has to survive both.
  await act(async () => setWindowSize(390));
  expect(screen.queryByRole('button', { name: 'Save' })).toBeNull();
  await act(async () => setWindowSize(844));
  expect(getText('First name')).toBe('Anna');
});

it('saves a phone number, also when the tools that check it do not load', async () => {
  const api = await open({ UpdateCustomerProfile: saved({ ...record, phoneNumber: '2125550143' }) });
  // This promise never settles, so the save can go on only if the wait for the tools is given up.
  jest.mocked(loadPhoneNumberTools).mockReturnValueOnce(new Promise(() => {}));
  // The clock is replaced after the page has opened. Two seconds then pass at once, and the async
  // variant lets promises continue between the timers.
  jest.useFakeTimers();
  await type('Phone number', '2125550143');
  await press('button', 'Save');
  await act(() => jest.advanceTimersByTimeAsync(2_000));
  jest.useRealTimers();
  expect(api.names()).toContain('UpdateCustomerProfile');
});

it('keeps the input when the answer contains no customer', async () => {
  // An answer without an error but also without a customer has to count as a failure.
  await open({ UpdateCustomerProfile: saved(null) });
  await type('First name', 'Anna');
  await press('button', 'Save');
  expect(await screen.findByText(/We were unable to save your changes/)).toBeTruthy();
  // Saving is still allowed, because "Anna" differs from the record and was not taken over.
  expect([getText('First name'), canSave()]).toEqual(['Anna', true]);
});

it.each([
  ['has worked', saved({ ...record, firstName: 'Anna' }), false],
  ['is refused', saved(null), true],
])('shows what is being saved to a customer who comes back, and keeps it when that %s', async (_, end, isUnsaved) => {
  // Does nothing until the mutation is requested. Then it becomes the resolve function of the open
  // promise, and the test decides when and how the save ends.
  let answer = (_: object) => {};
  const api = await open({ UpdateCustomerProfile: () => new Promise<object>((resolve) => (answer = resolve)) });
  await type('First name', 'Anna');
  await press('button', 'Save');
  await act(async () => router.replace('/account/menu'));
  await act(async () => router.replace('/account/info'));
  await screen.findByLabelText('First name');
  // The email isn't part of the mutation's input, so finding it shows that the record is there
  // along with the sent values.
  expect([getText('First name'), getText('Email')]).toEqual(['Anna', 'ann@example.com']);
  // While the save runs, the loading button has no such name, so the form that was opened again is
  // locked as well.
  expect(screen.queryByRole('button', { name: 'Save' })).toBeNull();

  // Reading resumes after the save, so the server must know the new name by then, or that read
  // would bring back "Ann". After a refusal the old record is still right.
  if (!isUnsaved) api.answers.CustomerProfileFields = profile({ firstName: 'Anna' });
  await act(async () => answer(end));
  // In both cases "Anna" remains in the field. It is the record after a save that worked, and an
  // unsaved change after a refusal.
  await waitFor(() => expect(canSave()).toBe(isUnsaved));
  expect(getText('First name')).toBe('Anna');
});

it('keeps what has been saved when a slow read finds the record of before', async () => {
  // Stands for the name on the server, which changes while the page is open.
  let firstName = 'Ann';
  let answer = (_: object) => {};
  let release = () => {};
  const slowness = new Promise<void>((resolve) => (release = resolve));
  const api = await open({ UpdateCustomerProfile: () => new Promise<object>((resolve) => (answer = resolve)) });
  await type('First name', 'Anna');
  await press('button', 'Save');
  await act(async () => router.replace('/account/menu'));
  // Takes the record when the request arrives but hands it over only after release, as a slow read
  // would.
  api.answers.CustomerProfileFields = async () => {
    const found = profile({ firstName });
    await slowness;
    return found;
  };
  // Comes back while the save is still open and the server has "Ann". A read that started now
  // would carry the old name.
  await act(async () => router.replace('/account/info'));
  firstName = 'Anna';
  await act(async () => answer(saved({ ...record, firstName })));
  // The order matters: the save ends first, and only then may slow reads answer. If one had begun
  // during the save, it would now put "Ann" back.
  await act(async () => release());
  await waitFor(() => expect(canSave()).toBe(false));
  expect(getText('First name')).toBe('Anna');
});

it('reads the record when the answer to a save got lost', async () => {
  const api = await open({ UpdateCustomerProfile: new Error('Network request failed') });
  await type('First name', 'Anna');
  await press('button', 'Save');
  // After the lost answer the record is read. It still says "Ann", which doesn't match the input,
  // so the outcome is unknown and not a plain failure.
  expect(await screen.findByText(/We have not heard back about your changes/)).toBeTruthy();
  expect([getText('First name'), canSave()]).toEqual(['Anna', true]);

  // The mutation fails again, but now the record that is read matches the input. So the save
  // counts as done, without another notice.
  api.answers.CustomerProfileFields = profile({ firstName: 'Anna' });
  await press('button', 'Save');
  await waitFor(() => expect(canSave()).toBe(false));
  expect(screen.queryByText(/We were unable to save your changes/)).toBeNull();
});

it('keeps the input when the record changes meanwhile', async () => {
  const api = await open();
  await type('First name', 'Anna');
  // The new record differs in the edited field and in another one. The customer's "Anna" must win
  // over the server's "Annie".
  api.answers.CustomerProfileFields = profile({ firstName: 'Annie', zipCode: '10001' });
  // The app asks again when its window comes back.
  await act(async () => document.dispatchEvent(new Event('visibilitychange')));
  expect(getText('First name')).toBe('Anna');
});

it('shows that the record could not be loaded, and tries again', async () => {
  const api = await open({ CustomerProfileFields: new Error('Network request failed') });
  const retry = await screen.findByRole('button', { name: 'Try again' });
  expect(screen.queryByLabelText('First name')).toBeNull();
  // Has to be set before the click, as the retry asks the server at once.
  api.answers.CustomerProfileFields = profile();
  await act(async () => retry.click());
  expect(await screen.findByLabelText('First name')).toBeTruthy();
});

it.each([
  ['RequestAccountDeletionSuccess', 'You have successfully requested to delete your account.', true],
  ['SomethingElse', 'Something went wrong with deleting your account.', false],
])('shows the answer to a deletion request: %s', async (typename, notice, isAccepted) => {
  // success is true in both cases, so the test shows that the type alone decides.
  await open({ RequestAccountDeletion: { data: { requestAccountDeletion: { __typename: typename, success: true } } } });
  await press('link', 'Delete account');
  await press('button', 'Delete your data & account');
  expect(await screen.findAllByText(notice)).not.toHaveLength(0);
  // The provider's session ends first, as with a sign-out from the menu.
  expect(document.querySelector('#azure-auth-sign-out-frame') !== null).toBe(isAccepted);
  // The button is gone once the request is accepted, and remains after a refusal so that the
  // customer can try again.
  expect(screen.queryByRole('button', { name: 'Delete your data & account' }) === null).toBe(isAccepted);
});

it.each([
  [true, 'You have successfully requested to delete your account.'],
  [false, 'We have not heard back about your request. Please try again in a moment.'],
])('checks whether a deletion request without an answer has arrived: %s', async (deletionInProgress, notice) => {
  // The mutation fails in both cases, and only the answer to the question afterwards differs. With
  // true the request has arrived and counts as successful; with false the outcome stays unknown.
  await open({
    RequestAccountDeletion: new Error('Network request failed'),
    AccountDeletionProgress: profile({ deletionInProgress }),
  });
  await press('link', 'Delete account');
  await press('button', 'Delete your data & account');
  expect(await screen.findAllByText(notice)).not.toHaveLength(0);
});

it('signs the customer out when the request is accepted, even if they have left the page', async () => {
  // Becomes the resolve function of the open request, so that the acceptance can come after the
  // customer has left.
  let accept = (_: object) => {};
  const accepted = { data: { requestAccountDeletion: { __typename: 'RequestAccountDeletionSuccess', success: true } } };
  const api = await open({
    RequestAccountDeletion: () => new Promise<object>((resolve) => (accept = resolve)),
    Logout: { data: { logout: { __typename: 'LogoutSuccess', csrf: 'new' } } },
  });
  await press('link', 'Delete account');
  await press('button', 'Delete your data & account');
  // Leaves the page before the answer. The notice and the sign-out must then work without it.
  await act(async () => router.replace('/account/menu'));
  await act(async () => accept(accepted));
  expect(await screen.findAllByText('You have successfully requested to delete your account.')).not.toHaveLength(0);
  // The request named Logout shows that the sign-out was carried out and not just begun.
  await waitFor(() => expect(api.names()).toContain('Logout'));
});

it('removes the notice about a failed request when the next one is accepted', async () => {
  const answer = (typename: string) => ({ data: { requestAccountDeletion: { __typename: typename, success: true } } });
  // The first request is refused, which leaves its notice on the screen and the dialog open.
  const api = await open({ RequestAccountDeletion: answer('SomethingElse') });
  await press('link', 'Delete account');
  await press('button', 'Delete your data & account');
  expect(await screen.findAllByText('Something went wrong with deleting your account.')).not.toHaveLength(0);
  api.answers.RequestAccountDeletion = answer('RequestAccountDeletionSuccess');
  // Presses the button in the same dialog again, without the link, since the refusal didn't close
  // it.
  await press('button', 'Delete your data & account');
  await screen.findAllByText('You have successfully requested to delete your account.');
  // This would be the number of notices behind the newest one.
  expect(screen.queryByText('+1')).toBeNull();
});
