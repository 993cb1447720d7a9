import { act, renderHook, waitFor } from '@testing-library/react';
import type { PropsWithChildren } from 'react';

import { getStoredText, storage } from '@/device/storage/storage';
import { CartProviders } from '@/domain/cart/testing/CartProviders';
import {
  useIsFirstAuthAttempt,
  useSendLoginToAuthMachine,
  useSendLogoutToAuthMachine,
} from '@/domain/session/authState';
import { ann } from '@/domain/session/testing/ann';
import { sessionAnswer } from '@/domain/session/testing/sessionAnswer';
import { useSession } from '@/domain/session/useSession';
import { fakeOrderApi } from '@/order-api/testing/fakeOrderApi';
import { useNoticeBannersStack } from '@/plinth/notices';

import { useAreDietaryPreferencesAwaited } from './dietaryPreferencesState';
import { getDietaryPreferencesList } from './machine/preferenceMaps';
import { DietaryPreferencesProvider } from './testing/DietaryPreferencesProvider';
import { useDietaryPreferencesMachine } from './useDietaryPreferencesMachine';

const key = 'DIETARY_PREFERENCES';
const saved = 'Your dietary restrictions are saved!';
const failed = 'Something went wrong updating your dietary restrictions.';
const refusal = { data: { updatePreferences: { __typename: 'UpdateCustomerPreferencesError', errorMessage: 'No' } } };

function Gate({ children }: PropsWithChildren) {
  useSession();
  return useIsFirstAuthAttempt() ? null : <DietaryPreferencesProvider>{children}</DietaryPreferencesProvider>;
}

function useApp() {
  const { restrictions, ...machine } = useDietaryPreferencesMachine({ referrer: 'Menu' });
  return {
    ...machine,
    avoided: getDietaryPreferencesList(restrictions),
    isAwaited: useAreDietaryPreferencesAwaited(),
    notices: useNoticeBannersStack().map(({ text }) => text),
    logIn: useSendLoginToAuthMachine(),
    logOut: useSendLogoutToAuthMachine(),
  };
}

interface Start {
  isLoggedIn?: boolean;
  /** The account's selection; undefined when it never had one. */
  account?: string[];
  /** The device's copy of the selection. */
  stored?: string;
}

/** Starts the app with an account that remembers what the app sends. */
async function openApp({ isLoggedIn = false, account, stored }: Start) {
  if (stored) storage.set(key, stored);
  const preferences = (allergens: unknown) => ({
    __typename: 'CustomerPreference',
    id: '7',
    allergens: allergens ?? [],
    hasSyncedRestrictions: allergens !== undefined,
  });
  let kept: unknown = account;
  const api = fakeOrderApi({
    getSession: sessionAnswer(isLoggedIn),
    customer: { data: { currentCustomer: ann } },
    GetDietaryPreferencesWithAllergens: () => ({ data: { getPreferences: preferences(kept) } }),
    UpdateDietaryPreferencesWithAllergens: ({ variables }) => {
      kept = (variables.input as { allergens: string[] }).allergens;
      return { data: { updatePreferences: preferences(kept) } };
    },
  });
  const { result: app, unmount } = renderHook(useApp, {
    wrapper: ({ children }) => (
      <CartProviders>
        <Gate>{children}</Gate>
      </CartProviders>
    ),
  });
  await waitFor(() => expect(app.current?.isIdle).toBe(true));
  const setAccount = (allergens: string[]) => {
    kept = allergens;
  };
  return { ...api, app, unmount, getAccount: () => kept, setAccount };
}

type App = Awaited<ReturnType<typeof openApp>>['app'];

async function startEditing(app: App) {
  await act(async () => app.current.start());
  await waitFor(() => expect(app.current.isActive).toBe(true));
}

async function confirm(app: App, name: string) {
  await act(async () => app.current.toggleRestriction(name));
  await act(async () => app.current.confirmChanges());
  await waitFor(() => expect(app.current.isIdle).toBe(true));
}

async function choose(app: App, name: string) {
  await startEditing(app);
  await confirm(app, name);
}

async function comeBack() {
  for (const state of ['hidden', 'visible'] as const) {
    jest.spyOn(document, 'visibilityState', 'get').mockReturnValue(state);
    await act(async () => document.dispatchEvent(new Event('visibilitychange')));
  }
}

const readStored = () => getDietaryPreferencesList(JSON.parse(getStoredText(key) ?? '{}'));

beforeEach(() => {
  storage.clearAll();
  jest.spyOn(console, 'info').mockImplementation();
});
afterEach(() => jest.restoreAllMocks());

it('keeps the selection of a guest on the device', async () => {
  const { app, names, unmount } = await openApp({});
  await choose(app, 'PEANUTS');
  expect([app.current.avoided, app.current.notices]).toEqual([['PEANUTS'], [saved]]);
  unmount();

  const next = await openApp({});
  expect(next.app.current.avoided).toEqual(['PEANUTS']);
  expect([...names(), ...next.names()].filter((name) => name.includes('Dietary'))).toEqual([]);
});

it('takes over what a guest has chosen in another window, and does not erase it', async () => {
  const { app } = await openApp({});
  storage.set(key, '{"TREE_NUTS":true}');
  await choose(app, 'PEANUTS');
  expect([app.current.avoided, readStored()]).toEqual([
    ['PEANUTS', 'TREE_NUTS'],
    ['PEANUTS', 'TREE_NUTS'],
  ]);

  storage.set(key, '{"EGGS":true}');
  await comeBack();
  expect(app.current.avoided).toEqual(['EGGS']);

  await startEditing(app);
  storage.set(key, '{"MILK":true}');
  await comeBack();
  await act(async () => app.current.cancelChanges());
  expect(app.current.avoided).toEqual(['MILK']);
});

it.each([
  ['tells a guest', false, failed],
  ['spares a customer, whose account has it,', true, saved],
])('%s when the device refuses the copy', async (_, isLoggedIn, notice) => {
  const { app } = await openApp({ isLoggedIn, account: [] });
  jest.spyOn(storage, 'set').mockImplementation(() => {
    throw new Error('Full');
  });
  await choose(app, 'PEANUTS');
  expect([app.current.avoided, app.current.notices]).toEqual([['PEANUTS'], [notice]]);
});

it.each<[string, Start, { avoided: string[]; account?: string[]; stored: string }]>([
  [
    'takes what the account lists',
    { account: ['EGGS', 'MILK'], stored: '{"MILK":false,"WHEAT":true}' },
    { avoided: ['EGGS', 'MILK'], account: ['EGGS', 'MILK'], stored: '"EGGS":true' },
  ],
  [
    'gives a new account what the device has',
    { stored: '{"NUTS":true}' },
    { avoided: ['PEANUTS', 'TREE_NUTS'], account: ['PEANUTS', 'TREE_NUTS'], stored: '"PEANUTS":true' },
  ],
  [
    'asks the account when the copy is broken',
    { account: ['EGGS'], stored: '{"MI' },
    { avoided: ['EGGS'], account: ['EGGS'], stored: '"EGGS":true' },
  ],
  [
    'leaves all as it is when nothing is known',
    { stored: '{"MI' },
    { avoided: [], account: undefined, stored: '{"MI' },
  ],
])('%s at the start of a customer', async (_, start, { avoided, account, stored }) => {
  const { app, getAccount } = await openApp({ isLoggedIn: true, ...start });
  expect([app.current.avoided, getAccount()]).toEqual([avoided, account]);
  expect(getStoredText(key)).toContain(stored);
});

it('marks dishes for the customer who signs in, and forgets the marks at the log-out', async () => {
  const { app, getAccount } = await openApp({ account: ['EGGS'] });
  await act(async () => app.current.logIn({}));
  await waitFor(() => expect(app.current.avoided).toEqual(['EGGS']));
  expect(readStored()).toEqual(['EGGS']);

  await act(async () => app.current.logOut());
  expect([app.current.avoided, getStoredText(key)]).toEqual([[], null]);
  expect(getAccount()).toEqual(['EGGS']);
});

it.each([
  ['a refusal', refusal, failed],
  [
    'a lost connection',
    new Error('Lost'),
    'We have not heard back about your dietary restrictions. Please look at them again before you order.',
  ],
])('drops the changes and says so after %s', async (_, answer, notice) => {
  const { app, answers } = await openApp({ isLoggedIn: true, account: [] });
  // The notice about this change must not come back under the later one.
  await choose(app, 'EGGS');
  answers.UpdateDietaryPreferencesWithAllergens = answer;
  await choose(app, 'PEANUTS');
  expect([app.current.avoided, app.current.hasUnsavedPreferences, app.current.notices]).toEqual([
    ['EGGS'],
    false,
    [notice],
  ]);
  expect(readStored()).toEqual(['EGGS']);
});

it('finds what is saved in the account when only the answer got lost', async () => {
  const { app, answers, setAccount } = await openApp({ isLoggedIn: true, account: ['EGGS'] });
  answers.UpdateDietaryPreferencesWithAllergens = ({ variables }) => {
    setAccount((variables.input as { allergens: string[] }).allergens);
    return new Error('Lost');
  };
  await choose(app, 'PEANUTS');
  expect([app.current.avoided, app.current.notices]).toEqual([['EGGS', 'PEANUTS'], [saved]]);
});

it('takes nothing off the account that the customer did not see there', async () => {
  const { app, answers, getAccount, setAccount } = await openApp({ isLoggedIn: true, account: ['EGGS'] });
  const { GetDietaryPreferencesWithAllergens: read = {} } = answers;
  answers.GetDietaryPreferencesWithAllergens = new Error('Lost');
  setAccount(['EGGS', 'MILK']);
  await choose(app, 'PEANUTS');
  expect([app.current.notices, getAccount()]).toEqual([[failed], ['EGGS', 'MILK']]);

  await startEditing(app);
  answers.GetDietaryPreferencesWithAllergens = read;
  await act(async () => app.current.toggleRestriction('EGGS'));
  await confirm(app, 'PEANUTS');
  expect([app.current.avoided, getAccount()]).toEqual([
    ['MILK', 'PEANUTS'],
    ['MILK', 'PEANUTS'],
  ]);
});

it.each([
  ['while the customer looks at dishes', false],
  ['while the customer edits', true],
])('asks again by itself after a failed read, and says that warnings are missing, %s', async (_, isOpen) => {
  const { app, answers } = await openApp({ account: ['EGGS'] });
  const { GetDietaryPreferencesWithAllergens: read = {} } = answers;
  answers.GetDietaryPreferencesWithAllergens = new Error('Lost');
  await act(async () => app.current.logIn({}));
  await waitFor(() => expect(app.current.notices).toEqual([expect.stringContaining('dishes show no warnings')]));
  if (isOpen) await startEditing(app);

  answers.GetDietaryPreferencesWithAllergens = read;
  await waitFor(() => expect(app.current.avoided).toEqual(['EGGS']), { timeout: 10_000 });
  await waitFor(() => expect(app.current.isActive).toBe(isOpen));
  expect(app.current.notices).toEqual([]);
});

it('asks an account that could not be read again when the customer comes back', async () => {
  const { app, answers, names } = await openApp({ account: ['EGGS'] });
  const { GetDietaryPreferencesWithAllergens: read = {} } = answers;
  answers.GetDietaryPreferencesWithAllergens = new Error('Lost');
  await act(async () => app.current.logIn({}));
  await waitFor(() => expect(names()).toContain('GetDietaryPreferencesWithAllergens'));
  await waitFor(() => expect(app.current.isIdle).toBe(true));

  answers.GetDietaryPreferencesWithAllergens = read;
  await comeBack();
  await waitFor(() => expect(app.current.avoided).toEqual(['EGGS']));
});

it('makes menus wait only for the first answer, while nothing is known, and not for long', async () => {
  const { app, answers } = await openApp({ isLoggedIn: true, account: [] });
  answers.GetDietaryPreferencesWithAllergens = () => new Promise(() => {});
  const checkIfAwaitedAfter = async (step: () => void | Promise<void>) => {
    await act(async () => step());
    await waitFor(() => expect(app.current.isFetchingCustomerPreferences).toBe(true));
    return app.current.isAwaited;
  };
  expect(await checkIfAwaitedAfter(comeBack)).toBe(false);

  await act(async () => app.current.logOut());
  await choose(app, 'EGGS');
  expect(await checkIfAwaitedAfter(() => app.current.logIn({}))).toBe(false);

  await act(async () => app.current.logOut());
  expect(await checkIfAwaitedAfter(() => app.current.logIn({}))).toBe(true);
  await waitFor(() => expect(app.current.isAwaited).toBe(false));
  expect(app.current.isFetchingCustomerPreferences).toBe(true);
});

it.each([
  ['the first read', 'GetDietaryPreferencesWithAllergens', ['EGGS']],
  ['the confirmation', 'UpdateDietaryPreferencesWithAllergens', ['EGGS', 'PEANUTS']],
])('goes on hearing of other devices when the customer leaves before %s is answered', async (_, held, kept) => {
  const { app, answers, getAccount, setAccount } = await openApp({ isLoggedIn: true, account: ['EGGS'] });
  const { [held]: given } = answers;
  const release = Promise.withResolvers<void>();
  answers[held] = (request) => release.promise.then(() => (typeof given === 'function' ? given(request) : {}));
  await act(async () => app.current.start({ stayActiveAfterConfirm: true }));
  await act(async () => app.current.toggleRestriction('PEANUTS'));
  await act(async () => app.current.confirmChanges());
  await act(async () => app.current.cancelChanges());
  await act(async () => release.resolve());
  expect(getAccount()).toEqual(kept);

  setAccount(['MILK']);
  await comeBack();
  await waitFor(() => expect(app.current.avoided).toEqual(['MILK']));
});

it('gives the next guest no selection of a customer who left while it was being sent', async () => {
  const { app, answers, names } = await openApp({ account: undefined, stored: '{"MILK":true}' });
  let answer = (_: object) => {};
  answers.GetDietaryPreferencesWithAllergens = () => new Promise((resolve) => (answer = resolve));
  await act(async () => app.current.logIn({}));
  await waitFor(() => expect(app.current.isFetchingCustomerPreferences).toBe(true));
  await act(async () => app.current.logOut());
  await act(async () =>
    answer({
      data: {
        getPreferences: { __typename: 'CustomerPreference', id: '7', allergens: [], hasSyncedRestrictions: false },
      },
    }),
  );
  expect(names()).not.toContain('UpdateDietaryPreferencesWithAllergens');
});
