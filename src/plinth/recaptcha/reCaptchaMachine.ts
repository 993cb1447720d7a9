import { createMachine } from 'xstate';

export type ReCaptchaMachineEvent = { type: 'LOAD' | 'EXECUTE' | 'RESET' | 'ERROR' };

/** Tells a form when to wait for the check. One whose check is off never waits for it to load. */
export function createReCaptchaMachine({ isEnabled }: { isEnabled: boolean }) {
  return createMachine({
    id: 'recaptcha',
    types: { events: {} as ReCaptchaMachineEvent },
    initial: isEnabled ? 'loading' : 'ready',
    states: {
      // A check that could not load must not hold the form up: the next one loads it again.
      loading: { on: { LOAD: 'ready', ERROR: 'ready', EXECUTE: 'executing' } },
      ready: { on: { EXECUTE: 'executing' } },
      executing: { on: { RESET: 'ready', ERROR: 'ready' } },
    },
  });
}
