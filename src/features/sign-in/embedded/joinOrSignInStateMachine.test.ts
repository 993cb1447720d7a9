/*
 * Drives the real state machine with stubbed services and a fake clock, then checks the state and
 * context it ends in. The run helper starts an actor, sends it the events in turn and returns it,
 * so a test can go on sending events or moving the time. The actions for notices and reports keep
 * their empty defaults, while the token storage is mocked and its calls are counted.
 */
import { createActor, fromPromise } from 'xstate';

import { removeTokens, storeEmbeddedFlowTokens } from '@/services/identity/storedTokens';

import type { JoinOrSignInEvent } from './joinOrSignInSetup';
import { joinOrSignInStateMachine } from './joinOrSignInStateMachine';

// Only the two functions that change the storage are replaced; the rest of the module stays real.
// Both return promises, because the machine's actions call catch on the result.
jest.mock('@/services/identity/storedTokens', () => ({
  ...jest.requireActual('@/services/identity/storedTokens'),
  removeTokens: jest.fn(async () => {}),
  storeEmbeddedFlowTokens: jest.fn(async () => {}),
}));

beforeEach(() => {
  // The fake clock also governs Date.now, so tokenFor and the machine's time limits share one
  // time.
  jest.useFakeTimers();
  // Clears the recorded calls but keeps the implementations given to jest.fn.
  jest.clearAllMocks();
});
afterEach(() => jest.useRealTimers());

const services = {
  signIn: async (_token?: string) => ({ hasSignedIn: true }),
  refreshAccessTokens: async (_token?: string) => ({ apiAccessToken: 'renewed' }),
  createAccount: async (_account: object) => ({ hasCreatedAccount: true }),
};

/**
 * Lets pending promises finish without moving the clock, so no time limit comes closer.
 */
const settle = () => jest.advanceTimersByTimeAsync(0);

/**
 * A test passes in changed only the services that should behave differently from the successful
 * ones above.
 */
async function run(events: JoinOrSignInEvent[], changed: Partial<typeof services> = {}) {
  const { signIn, refreshAccessTokens, createAccount } = { ...services, ...changed };
  const machine = createActor(
    joinOrSignInStateMachine.provide({
      actors: {
        signIn: fromPromise(({ input }) => signIn(input)),
        refreshAccessTokens: fromPromise(({ input }) => refreshAccessTokens(input)),
        createAccount: fromPromise(({ input }) => createAccount(input)),
      },
    }),
  ).start();
  // Each event waits for the services started by the one before. Without the pause, a submit sent
  // right after the token would arrive in 'signing-in', which ignores it.
  for (const event of events) {
    machine.send(event);
    await settle();
  }
  return machine;
}

/** Makes a token that is valid for so many minutes from now. */
function tokenFor(minutes: number): string {
  // Only the middle part carries data. The expiry is in seconds, while Date.now gives
  // milliseconds: 6 minutes become the current second plus 360.
  return `head.${btoa(JSON.stringify({ exp: Date.now() / 1000 + minutes * 60 }))}.signature`;
}

const emailStep: JoinOrSignInEvent = { type: 'EMAIL_ADDRESS_LOADED' };
const logIn: JoinOrSignInEvent = { type: 'LOG_IN' };
const codeStep: JoinOrSignInEvent = { type: 'VERIFICATION_CODE_LOADED', email: 'ada@example.com' };
const verify: JoinOrSignInEvent = { type: 'VERIFY_CODE' };
const error: JoinOrSignInEvent = { type: 'ERROR' };
const restart: JoinOrSignInEvent = { type: 'RESTART' };
/**
 * Names no address, so a test that expects one must get it from an earlier event.
 */
const token: JoinOrSignInEvent = { type: 'TOKEN_RECEIVED', apiAccessToken: 'a', apiRefreshToken: 'r' };
const submit: JoinOrSignInEvent = {
  type: 'SUBMIT_ACCOUNT_DATA',
  input: { firstName: 'Ada', lastName: 'Berg', phoneNumber: '2125551234' },
};

// Each row holds a title, the events, the final state and the address known by then. In 'names the
// address only once', the code step stores the address, the token brings none, and storeEmail
// keeps the known one up to 'redirect'. An event that a state doesn't handle changes nothing, as
// with the restart in 'waiting'.
it.each<[string, JoinOrSignInEvent[], string, string | undefined]>([
  ['opens', [], 'waiting', undefined],
  ['is told to start anew at the start', [restart], 'waiting', undefined],
  ['asks for the address', [emailStep], 'entering-email-address', undefined],
  ['has an error before anything was sent', [emailStep, error], 'entering-email-address', undefined],
  ['sends the code', [emailStep, logIn], 'verification-code-loading', undefined],
  ['refuses the address', [emailStep, logIn, error], 'entering-email-address', undefined],
  ['asks for the code', [emailStep, logIn, codeStep], 'entering-verification-code', 'ada@example.com'],
  ['refuses the code', [emailStep, codeStep, verify, error], 'entering-verification-code', 'ada@example.com'],
  ['names the address only once', [emailStep, codeStep, verify, token], 'redirect', 'ada@example.com'],
  ['knows the person already', [{ ...token, email: 'ada@example.com' }], 'redirect', 'ada@example.com'],
  ['asks somebody else', [emailStep, codeStep, emailStep], 'entering-email-address', undefined],
  ['starts anew for somebody else', [emailStep, codeStep, verify, token, restart], 'waiting', undefined],
])('follows a page that %s', async (_, events, state, email) => {
  const { value, context } = (await run(events)).getSnapshot();
  expect([value, context.email]).toEqual([state, email]);
});

// The return after 39 seconds enters the state again and restarts its limit. The state therefore
// holds for another 39,999 ms and fails one millisecond later, 79 seconds after it began.
it.each([
  ['the page', []],
  ['the code step', [emailStep, logIn]],
  ['the token', [emailStep, codeStep, verify]],
])('waits 40 seconds for %s, the time outside the app not counted', async (_, events) => {
  const machine = await run(events);
  const { value } = machine.getSnapshot();
  await jest.advanceTimersByTimeAsync(39_000);
  machine.send({ type: 'RETURN' });
  await jest.advanceTimersByTimeAsync(39_999);
  expect(machine.getSnapshot().value).toBe(value);
  await jest.advanceTimersByTimeAsync(1);
  expect(machine.getSnapshot().value).toBe('authentication-failed');
});

// The two attempts last 30 seconds each, together more than the limit of 40, yet neither reaches
// it alone. The 20 minutes between them pass in 'entering-verification-code', which has no limit.
it('counts anew with each attempt, and not at all while a person types', async () => {
  const machine = await run([emailStep, codeStep, verify]);
  await jest.advanceTimersByTimeAsync(30_000);
  machine.send(error);
  await jest.advanceTimersByTimeAsync(1_200_000);
  machine.send(verify);
  await jest.advanceTimersByTimeAsync(30_000);
  expect(machine.getSnapshot().value).toBe('verification');
});

it('ignores the answer to a sign-in that was given up', async () => {
  // Gets its real value when the machine calls signIn, so it may be used only after run has
  // brought the machine to 'signing-in'.
  let answer = (_: { hasSignedIn: boolean }) => {};
  const machine = await run([token], { signIn: () => new Promise((resolve) => (answer = resolve)) });
  expect(machine.getSnapshot().value).toBe('signing-in');
  machine.send(emailStep);
  answer({ hasSignedIn: true });
  await settle();
  expect(machine.getSnapshot().value).toBe('entering-email-address');
});

// 'waiting' is entered twice, at the start and on the restart, hence two removals. The new token
// is stored once, on entering 'redirect'.
it('forgets the stored tokens at each start, and stores the new one once the person is in', async () => {
  await run([token, restart]);
  expect(removeTokens).toHaveBeenCalledTimes(2);
  expect(jest.mocked(storeEmbeddedFlowTokens).mock.calls).toEqual([[{ refreshToken: 'r' }]]);
});

describe('for a person without an account', () => {
  const signIn = async () => ({ hasSignedIn: false });
  const lost = () => Promise.reject(new Error('Lost'));

  // Each row holds the token's minutes, the token that createAccount should get, the refresh
  // tokens that the spy should see, and the changed services. In the last row the list is empty
  // because the failing service takes the spy's place, not because no refresh is tried.
  it.each<[number, string, string[], Partial<typeof services>]>([
    [6, 'old', [], {}],
    [4, 'renewed', ['r'], {}],
    [4, 'old', [], { refreshAccessTokens: lost }],
  ])('makes one, with a token good for %i minutes that is %s by then', async (minutes, used, refreshed, changed) => {
    const apiAccessToken = tokenFor(minutes);
    const createAccount = jest.fn(services.createAccount);
    const refreshAccessTokens = jest.fn(services.refreshAccessTokens);
    const events = [emailStep, codeStep, verify, { ...token, apiAccessToken }, submit];
    const machine = await run(events, { signIn, createAccount, refreshAccessTokens, ...changed });
    expect(machine.getSnapshot().value).toBe('redirect');
    expect(refreshAccessTokens.mock.calls.flat()).toEqual(refreshed);
    expect(createAccount.mock.calls).toEqual([
      [
        expect.objectContaining({
          email: 'ada@example.com',
          accessToken: used === 'old' ? apiAccessToken : 'renewed',
          input: submit.input,
        }),
      ],
    ]);
  });

  // A refusal arrives as a normal answer and a failure as a rejected promise. Both must lead back
  // to the form.
  it.each([
    ['is refused', async () => ({ hasCreatedAccount: false })],
    ['fails', lost],
  ])('shows the form again when the account %s', async (_, createAccount) => {
    const machine = await run([token, submit], { signIn, createAccount });
    expect(machine.getSnapshot().value).toBe('filling-account-data');
  });
});
