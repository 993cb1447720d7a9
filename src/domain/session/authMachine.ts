import { assign, fromCallback, fromPromise, setup } from 'xstate';

import { otherWindows } from '@/device/windows/otherWindows';
import { AuthStorage } from '@/order-api/credentials/AuthStorage';
import type { CustomerDataFragment } from '@/order-api/documents/CustomerData.generated';

type AuthEvent =
  | { type: 'INIT_GUEST_SESSION' | 'INIT_LOGGED_IN_SESSION' | 'LOGOUT' | 'UPDATE_CSRF_TOKEN'; csrfToken?: string }
  | { type: 'LOGIN'; csrfToken?: string; postLoginRedirectHref?: string }
  | { type: 'CLEAR_POST_LOGIN_REDIRECT_HREF' };

interface AuthContext {
  /** The customer as fetched at the sign-in. Later changes are only in the cache. */
  currentCustomer?: CustomerDataFragment;
  /** The address to open after the sign-in. */
  postLoginRedirectHref?: string;
  isFirstAuthAttempt: boolean;
  /** What the last event has changed. Every further event clears it. */
  news?: 'logged-in' | 'logged-out' | 'customer-unavailable';
}

/** The one place that knows whether a customer is signed in. */
export const authMachine = setup({
  types: { context: {} as AuthContext, events: {} as AuthEvent },
  actors: {
    fetchCustomer: fromPromise<CustomerDataFragment, { isOldSession: boolean }>(() =>
      Promise.reject(new Error('`fetchCustomer` is not provided.')),
    ),
    obeyOtherWindows: fromCallback(otherWindows.obey),
  },
  actions: {
    /** This isn't awaited: the next request already reads the new token. */
    saveCsrfToken: ({ event }) => {
      if ('csrfToken' in event && event.csrfToken) AuthStorage.setToken(event.csrfToken);
    },
    restartOtherWindows: otherWindows.restart,
    noteSession: ({ context }) => otherWindows.noteSession(context.currentCustomer?.id),
  },
}).createMachine({
  id: 'auth-machine',
  context: { isFirstAuthAttempt: true },
  invoke: { src: 'obeyOtherWindows' },
  initial: 'idle',
  states: {
    idle: {
      on: {
        INIT_GUEST_SESSION: { target: 'session.loggedOut', actions: 'saveCsrfToken' },
        INIT_LOGGED_IN_SESSION: { target: 'fetchingCustomer', actions: 'saveCsrfToken' },
      },
    },
    fetchingCustomer: {
      invoke: {
        src: 'fetchCustomer',
        input: ({ context }) => ({ isOldSession: context.isFirstAuthAttempt }),
        onDone: {
          target: 'session.loggedIn',
          actions: assign({ currentCustomer: ({ event }) => event.output, news: 'logged-in' }),
        },
        onError: {
          target: 'session.loggedOut',
          actions: assign({ postLoginRedirectHref: undefined, news: 'customer-unavailable' }),
        },
      },
    },
    session: {
      entry: assign({ isFirstAuthAttempt: false }),
      initial: 'loggedOut',
      states: {
        loggedOut: {
          entry: 'noteSession',
          on: {
            LOGIN: {
              target: '#auth-machine.fetchingCustomer',
              actions: [
                'saveCsrfToken',
                'restartOtherWindows',
                assign({ postLoginRedirectHref: ({ event }) => event.postLoginRedirectHref, news: undefined }),
              ],
            },
          },
        },
        loggedIn: {
          entry: 'noteSession',
          on: {
            LOGOUT: {
              target: 'loggedOut',
              actions: [
                'saveCsrfToken',
                'restartOtherWindows',
                assign({ currentCustomer: undefined, news: 'logged-out' }),
              ],
            },
          },
        },
      },
    },
  },
  on: {
    CLEAR_POST_LOGIN_REDIRECT_HREF: { actions: assign({ postLoginRedirectHref: undefined, news: undefined }) },
    // An event that is not expected now may still bring the session's latest token.
    '*': { actions: ['saveCsrfToken', assign({ news: undefined })] },
  },
});
