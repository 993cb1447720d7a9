/*
 * Decides when the update service is asked and when the app restarts. A fetch that brings nothing
 * new, fails or takes too long leads back to 'waiting', which starts the polling delay afresh.
 * When that ends, 'due' holds the check until the app is active. A CHECK event can shorten the
 * wait, but only once five minutes of it have passed; in other states it is dropped. No polling
 * happens in 'updateReady', which lasts until the customer answers. The found update stays in the
 * context even when put off, as later answers are compared with its id.
 */
import { AppState } from 'react-native';
import { type ActorRefFrom, assign, fromPromise, setup } from 'xstate';

import { logger } from '@/common/logger/logger';
import { datadog } from '@/services/monitoring/datadog';

import { otaService } from './otaService';
import type { AvailableUpdate } from './UpdateService';

/**
 * In milliseconds, as XState counts its delays.
 */
const MINUTE = 60_000;

const otaLogger = logger.extend('OTA');

/**
 * Gives back an action instead of sending at once, so the report goes out when the machine runs
 * that action. For example, report('Update Found') sends '[OTA] Update Found'.
 */
const report = (action: string) => () => {
  datadog.addAction(`[OTA] ${action}`);
};

/**
 * Looks for newer bundles of the app: once at the start, which waits a moment for the answer, then now and then while
 * the app is in use. One that was found waits until the customer agrees to a restart.
 */
export const otaMachine = setup({
  types: {
    context: {} as { shouldUseLaunchTimeGate: boolean; availableUpdate?: AvailableUpdate },
    input: {} as { shouldUseLaunchTimeGate: boolean },
    events: {} as { type: 'CHECK' | 'FOREGROUND' | 'RESTART' | 'UPDATE_LATER' },
    tags: {} as 'loading',
  },
  actors: {
    fetchUpdate: fromPromise(otaService.fetchUpdate),
    restart: fromPromise(otaService.restart),
  },
  delays: {
    LAUNCH_GATE_LIMIT: 3000,
    /** Without a limit, a service that never answers would stop all later checks. */
    FETCH_LIMIT: MINUTE,
    /** The home screen asks for a check each time it is opened. */
    SHORTEST_INTERVAL: 5 * MINUTE,
    POLLING_INTERVAL: 60 * MINUTE,
    FAILURE_NOTICE: 10_000,
  },
  guards: {
    'check-if-app-is-ready': () => AppState.currentState === 'active',
  },
  actions: {
    onLaunchGateEntered: report('Launch Gate Entered'),
    onLaunchGateTimedOut: report('Launch Gate Timed Out'),
    onLaunchFetchStarted: report('Launch Fetch Started'),
    onLaunchFetchNoUpdate: report('Launch Fetch No Update'),
    onLaunchFetchUpdateFound: report('Launch Fetch Update Found'),
    onLaunchFetchFailed: report('Launch Fetch Failed'),
    onLaunchFetchTimedOut: report('Launch Fetch Timed Out'),
    onUpdateFound: report('Update Found'),
    onRestartDeferred: report('Restart Deferred'),
    onRestartStarted: report('Restart Started'),
    onRestartSucceeded: report('Restart Succeeded'),
    onRestartFailed: report('Restart Failed'),
    // Runs only on onError transitions, so the event carries the error of the rejected promise. A
    // fetch that passes its time limit leaves by `after` instead, and isn't logged here.
    logFailure: ({ event }) => otaLogger.warn('The update service failed', event),
  },
}).createMachine({
  id: 'ota',
  // The input serves as the first context, so availableUpdate is undefined until a fetch finds
  // one. The gate flag is read only in 'starting': if it is false, the machine goes straight to
  // 'waiting' and the first fetch comes later.
  context: ({ input }) => input,
  initial: 'starting',
  states: {
    starting: {
      always: [{ guard: ({ context }) => context.shouldUseLaunchTimeGate, target: 'launching' }, { target: 'waiting' }],
    },
    launching: {
      entry: ['onLaunchGateEntered', 'onLaunchFetchStarted'],
      invoke: {
        src: 'fetchUpdate',
        onDone: [
          {
            // No id is compared here, as nothing can have been put off yet. The fetch belongs to
            // 'launching' and not to the gate inside it, so it outlives the gate: an answer after
            // 10 s finds the gate open since 3 s, and its update is still offered.
            guard: ({ event }) => event.output !== undefined,
            target: 'updateReady',
            actions: [assign({ availableUpdate: ({ event }) => event.output }), 'onLaunchFetchUpdateFound'],
          },
          { target: 'waiting', actions: 'onLaunchFetchNoUpdate' },
        ],
        onError: {
          target: 'waiting',
          actions: ['logFailure', 'onLaunchFetchFailed'],
        },
      },
      after: { FETCH_LIMIT: { target: 'waiting', actions: 'onLaunchFetchTimedOut' } },
      initial: 'gateClosed',
      states: {
        gateClosed: {
          tags: 'loading',
          after: { LAUNCH_GATE_LIMIT: { target: 'gateOpen', actions: 'onLaunchGateTimedOut' } },
        },
        gateOpen: {},
      },
    },
    waiting: {
      after: { POLLING_INTERVAL: 'due' },
      initial: 'justChecked',
      states: {
        justChecked: { after: { SHORTEST_INTERVAL: 'open' } },
        open: { on: { CHECK: '#ota.due' } },
      },
    },
    due: {
      always: { guard: 'check-if-app-is-ready', target: 'checking' },
      on: { FOREGROUND: 'checking' },
    },
    checking: {
      invoke: {
        src: 'fetchUpdate',
        onDone: [
          {
            // A customer who has postponed an update isn't asked about it again. The next start installs it.
            guard: ({ context: { availableUpdate }, event: { output: update } }) =>
              update !== undefined && update.id !== availableUpdate?.id,
            target: 'updateReady',
            actions: [assign({ availableUpdate: ({ event }) => event.output }), 'onUpdateFound'],
          },
          { target: 'waiting' },
        ],
        onError: { target: 'waiting', actions: 'logFailure' },
      },
      after: { FETCH_LIMIT: 'waiting' },
    },
    updateReady: {
      on: { RESTART: 'restarting', UPDATE_LATER: { target: 'waiting', actions: 'onRestartDeferred' } },
    },
    restarting: {
      entry: 'onRestartStarted',
      invoke: {
        src: 'restart',
        // The restart ends the app here.
        onDone: { actions: 'onRestartSucceeded' },
        onError: {
          target: 'restartFailed',
          actions: ['logFailure', 'onRestartFailed'],
        },
      },
    },
    restartFailed: { after: { FAILURE_NOTICE: 'waiting' } },
  },
});

export type OtaMachineRef = ActorRefFrom<typeof otaMachine>;
