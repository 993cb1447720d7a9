import { useMachine } from '@xstate/react';
import { useRef } from 'react';
import { createReCaptchaMachine } from './reCaptchaMachine';
import type { ReCaptchaHandle } from './useReCaptchaHelpers';

const machineWithCheck = createReCaptchaMachine({ isEnabled: true });
const machineWithoutCheck = createReCaptchaMachine({ isEnabled: false });

/** What a form holds of its check: hand both to `ReCaptcha`. */
export function useReCaptcha({ isEnabled }: { isEnabled: boolean }) {
  const reCaptchaRef = useRef<ReCaptchaHandle>(null);
  // Both run, because a running machine that is exchanged for another hands its state on.
  const withCheck = useMachine(machineWithCheck);
  const withoutCheck = useMachine(machineWithoutCheck);
  return { reCaptchaRef, reCaptchaMachine: isEnabled ? withCheck : withoutCheck };
}

export type ReCaptchaMachine = ReturnType<typeof useReCaptcha>['reCaptchaMachine'];
