/*
 * Connects the sign-in machine to the app: its services call the order API, and its actions show
 * notices and track failures. The machine decides when each of them runs; the functions here only
 * read the event that they are given. Payloads pass through stringifyPayload on their way to
 * analytics. The refresh service isn't replaced, so the one from the setup runs.
 */
import { useActorRef } from '@xstate/react';
import { useClient } from 'urql';
import { type ActorRefFrom, fromPromise } from 'xstate';

import { redactSecrets } from '@/common/logger/redactSecrets';
import { useAppState } from '@/device/useAppState';
import { signInCustomer } from '@/domain/identity/signInCustomer';
import { useCreateAccount } from '@/domain/identity/useCreateAccount';
import { useTelemetry } from '@/domain/telemetry/telemetry';
import { type NoticeBannerPalette, useNoticeBannersStackContext } from '@/plinth/notices';

import { joinOrSignInStateMachine } from './joinOrSignInStateMachine';
import { SignInDocument } from './SignIn.generated';

/** Runs the embedded sign-in while the calling screen is mounted. */
export function useJoinOrSignInService(): ActorRefFrom<typeof joinOrSignInStateMachine> {
  const client = useClient();
  const createAccount = useCreateAccount();
  const { track } = useTelemetry();
  const { push, clear } = useNoticeBannersStackContext();

  // Takes the reason first and returns the action that the machine calls later with its event. A
  // timeout's event has neither error nor data, so its report names only the reason.
  const report =
    (reason: string) =>
    ({ event }: { event: object }) => {
      // The page sends its reason as data; a failed service gives an error.
      const cause = 'error' in event ? event.error : 'data' in event ? event.data : undefined;
      track('join-or-sign-in.failure', { flow: 'embedded', reason, systemError: stringifyPayload(cause) });
    };

  const notify =
    (palette: NoticeBannerPalette) =>
    ({ event }: { event: object }) => {
      // Errors that the page shows itself arrive without a text and so raise no banner.
      if ('text' in event && typeof event.text === 'string' && event.text) push({ text: event.text, palette });
    };

  const service = useActorRef(
    joinOrSignInStateMachine.provide({
      actions: {
        onDebugMessage: ({ event }) =>
          track('join-or-sign-in.embedded-frame.debug', { data: 'data' in event && stringifyPayload(event.data) }),
        onNewAttempt: clear,
        onErrorMessage: notify('caution'),
        onSuccessMessage: notify('success'),
        onInitError: report('Initialization error'),
        onInitTimeoutError: report('Initialization timeout error'),
        onVerificationScreenLoadingTimeout: report('Verification screen loading timeout error'),
        onVerificationTimeout: report('Code verification timeout error'),
        onSignInSystemError: report('Sign-in mutation error'),
        onRefreshAccessTokensSystemError: report('Refresh access tokens error'),
        onCreateAccountSystemError: report('Create account mutation error'),
      },
      actors: {
        signIn: fromPromise(({ input }) => signInCustomer({ client, accessToken: input, document: SignInDocument })),
        createAccount: fromPromise(({ input }) => createAccount(input)),
      },
    }),
  );

  // Restarts the 40 seconds in the states that wait for the page; the others ignore the event.
  useAppState({ onVisible: () => service.send({ type: 'RETURN' }) });
  return service;
}

/** For `JSON.stringify`, which would write an error as an empty object. */
function showErrors(_: string, value: unknown): unknown {
  return value instanceof Error ? { name: value.name, message: value.message } : value;
}

/** Writes a value as JSON for analytics, without its credentials. A value that can't be written stays as it is. */
export function stringifyPayload(value: unknown): unknown {
  // Comes before the try, so the fallback below returns the redacted value as well.
  const safeValue = redactSecrets(value);
  try {
    // Throws on a circular value, for example. An error with the message 'Lost' is written with
    // its name and message, indented by two spaces.
    return JSON.stringify(safeValue, showErrors, 2);
  } catch {
    return safeValue;
  }
}
