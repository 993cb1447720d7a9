import { useActorRef } from '@xstate/react';
import { useClient } from 'urql';
import { type ActorRefFrom, fromPromise } from 'xstate';

import { useAppState } from '@/device/useAppState';
import { signInCustomer } from '@/domain/identity/signInCustomer';
import { useCreateAccount } from '@/domain/identity/useCreateAccount';
import { useTelemetry } from '@/domain/telemetry/useTelemetry';
import { type NoticeBannerPalette, useNoticeBannersStackContext } from '@/plinth/notices';

import { joinOrSignInStateMachine } from './joinOrSignInStateMachine';
import { SignInDocument } from './SignIn.generated';
import { stringifyPayload } from './stringifyPayload';

/** Runs the embedded sign-in for the life of the calling screen. */
export function useJoinOrSignInService(): ActorRefFrom<typeof joinOrSignInStateMachine> {
  const client = useClient();
  const createAccount = useCreateAccount();
  const { track } = useTelemetry();
  const { push, clear } = useNoticeBannersStackContext();

  const report =
    (reason: string) =>
    ({ event }: { event: object }) => {
      // The page gives its reason as data, a service that failed as an error.
      const cause = 'error' in event ? event.error : 'data' in event ? event.data : undefined;
      track('join-or-sign-in.failure', { flow: 'embedded', reason, systemError: stringifyPayload(cause) });
    };

  const notify =
    (palette: NoticeBannerPalette) =>
    ({ event }: { event: object }) => {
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

  useAppState({ onVisible: () => service.send({ type: 'RETURN' }) });
  return service;
}
