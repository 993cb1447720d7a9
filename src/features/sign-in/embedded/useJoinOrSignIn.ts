/*
 * Joins the running machine, the view flags and the frame's message handler into one object for
 * the screen. Everything the guest or the page does becomes an event to the same service, whose
 * new state then renders the screen again.
 */
import { useSelector } from '@xstate/react';

import { pickAccountData } from '@/domain/identity/pickAccountData';
import type { CreateAccountInput } from '@/order-api/schemaTypes.generated';

import { getViewFlags } from './getViewFlags';
import { useJoinOrSignInFrameMessages } from './useJoinOrSignInFrameMessages';
import { useJoinOrSignInService } from './useJoinOrSignInService';

/** The embedded sign-in as its screen sees it. */
export function useJoinOrSignIn({ onFrameHeightChange }: { onFrameHeightChange: (height: number) => void }) {
  const joinOrSignInService = useJoinOrSignInService();
  const { value, context } = useSelector(joinOrSignInService, (state) => state);
  return {
    states: getViewFlags(value),
    context,
    submitAccountData: (values: CreateAccountInput) =>
      joinOrSignInService.send({ type: 'SUBMIT_ACCOUNT_DATA', input: pickAccountData(values) }),
    handleIncomingMessage: useJoinOrSignInFrameMessages({ joinOrSignInService, onFrameHeightChange }),
    // Works from the account form, the error and the redirect; other states ignore it.
    restartAuthenticationFlow: () => joinOrSignInService.send({ type: 'RESTART' }),
  };
}
