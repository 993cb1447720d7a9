import { useActorRef, useSelector } from '@xstate/react';
import { and, fromPromise, setup } from 'xstate';

import { noop } from '@/common/functions/functions';
import type { DevicePermission } from '@/device/permissions/DevicePermission';
import { getStoredText, removeStoredText, setStoredText } from '@/device/storage/storage';
import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import { useTelemetry } from '@/domain/telemetry/telemetry';

import { type PermissionKind, permissionKinds } from './permissionKinds';

const PRIMER_SUPPRESSION_MS = 14 * 24 * 60 * 60 * 1000;

const SUPPRESSED_FOREVER = -1;

const ALLOW_ONCE = 'allow_once';

interface PermissionContext {
  kind: PermissionKind;
  isPrimerEnabled: boolean;
}

/**
 * Decides whether the guest sees a primer, which is our own explanation before the device asks for a permission. The
 * device asks only once. The caller that runs this machine adds the actions that report its steps.
 */
const permissionMachine = setup({
  types: {
    input: {} as PermissionContext,
    context: {} as PermissionContext,
    events: {} as { type: 'REQUEST_PERMISSION' | 'SKIP_PERMISSION' },
  },
  actors: {
    readPermission: fromPromise(({ input }: { input: DevicePermission }) => input.read()),
    requestPermission: fromPromise(({ input }: { input: DevicePermission }) => input.request()),
  },
  guards: {
    checkIfPrimerEnabled: ({ context }) => context.isPrimerEnabled,
    checkIfSuppressed: ({ context }) => {
      const suppressedUntil = Number(getStoredText(context.kind.suppressionKey));
      return suppressedUntil === SUPPRESSED_FOREVER || suppressedUntil > Date.now();
    },
    checkIfAllowOnce: ({ context: { kind } }) =>
      kind.grantTypeKey !== undefined && getStoredText(kind.grantTypeKey) === ALLOW_ONCE,
  },
  actions: {
    suppressPrimer: ({ context }) =>
      setStoredText(context.kind.suppressionKey, String(Date.now() + PRIMER_SUPPRESSION_MS)),
    // No platform tells a grant for one visit from a lasting one. But only the former is gone at the next start, which
    // is when this is read.
    rememberGrant: ({ context: { kind } }) => {
      if (kind.grantTypeKey) setStoredText(kind.grantTypeKey, ALLOW_ONCE);
    },
    forgetGrant: ({ context: { kind } }) => {
      if (kind.grantTypeKey) removeStoredText(kind.grantTypeKey);
    },
    onAllowOnceDetected: noop,
    onPrimerShow: noop,
    onRequestPermission: noop,
    onSkipPermission: noop,
    onPermissionGranted: noop,
    onPermissionDenied: noop,
  },
}).createMachine({
  id: 'permission',
  context: ({ input }) => input,
  initial: 'checking-if-enabled',
  states: {
    'checking-if-enabled': {
      always: [{ guard: 'checkIfPrimerEnabled', target: 'setup' }, { target: 'disabled' }],
    },
    setup: {
      invoke: {
        src: 'readPermission',
        input: ({ context }) => context.kind.permission,
        onDone: [
          { guard: ({ event }) => event.output.status === 'granted', target: 'approved' },
          // Android says "denied" when a grant for one visit has ended, but would ask again.
          {
            guard: and(['checkIfAllowOnce', ({ event }) => event.output.canAskAgain]),
            target: 'checking-if-suppressed',
          },
          { guard: ({ context, event }) => context.kind.checkIfDenied(event.output), target: 'denied' },
          { target: 'checking-if-suppressed' },
        ],
        onError: 'checking-if-suppressed',
      },
    },
    'checking-if-suppressed': {
      always: [
        { guard: 'checkIfSuppressed', target: 'already-shown' },
        { guard: 'checkIfAllowOnce', target: 'showing-primer', actions: 'onAllowOnceDetected' },
        { target: 'showing-primer' },
      ],
    },
    'showing-primer': {
      entry: 'onPrimerShow',
      on: {
        REQUEST_PERMISSION: { target: 'requesting-permission', actions: 'onRequestPermission' },
        SKIP_PERMISSION: { target: 'skipped', actions: ['onSkipPermission', 'suppressPrimer'] },
      },
    },
    'requesting-permission': {
      invoke: {
        src: 'requestPermission',
        input: ({ context }) => context.kind.permission,
        onDone: [
          {
            guard: ({ event }) => event.output.status === 'granted',
            target: 'approved',
            actions: ['rememberGrant', 'onPermissionGranted'],
          },
          { target: 'denied', actions: ['forgetGrant', 'onPermissionDenied'] },
        ],
        onError: { target: 'denied', actions: 'onPermissionDenied' },
      },
    },
    approved: { type: 'final' },
    denied: { type: 'final' },
    'already-shown': { type: 'final' },
    skipped: { type: 'final' },
    disabled: { type: 'final' },
  },
});

/** How far the guest is with one permission, and the functions for the primer's two answers. */
export interface PermissionPrimer {
  /** Whether the app has yet to find out if it shows the primer. */
  isLoading: boolean;
  /** Whether the primer is open, also while the device's own prompt covers it. */
  isPrimerActive: boolean;
  /** Whether the device's own prompt is open. */
  isRequesting: boolean;
  isDenied: boolean;
  isSkipped: boolean;
  /** Whether the guest has recently chosen "Not now". */
  isAlreadyShown: boolean;
  onAllow(): void;
  onSkip(): void;
}

/** An experiment decides where primers are shown. The caller lists the variants that include its place. */
interface PrimerPlacement {
  variants: readonly string[];
}

function usePermissionPrimer(kind: PermissionKind, { variants }: PrimerPlacement): PermissionPrimer {
  const { track } = useTelemetry();
  const variant = useFeatureFlag('DEZO-5256-geofencing-primer-variant');
  const { events, entryPoints } = kind;
  const payload = { entry_point: entryPoints[variant], variant };

  const machine = permissionMachine.provide({
    actions: {
      onAllowOnceDetected: () => track('location_allow_once_detected', { variant }),
      onPrimerShow: () => {
        track('$experiment_started', { 'Experiment name': 'permission_primer_placement', 'Variant name': variant });
        track(events.primerShown, payload);
      },
      onRequestPermission: () => track(events.allowTapped, payload),
      onSkipPermission: () => track(events.dismissed, { ...payload, action: 'not_now' }),
      onPermissionGranted: () => track(events.granted, payload),
      onPermissionDenied: () => track(events.denied, payload),
    },
  });
  const isPrimerEnabled = kind.checkIfPrimerUsable() && variants.includes(variant);
  const permissionRef = useActorRef(machine, { input: { kind, isPrimerEnabled } });
  const step = useSelector(permissionRef, (state) => state.value);

  return {
    isLoading: step === 'setup',
    isPrimerActive: step === 'showing-primer' || step === 'requesting-permission',
    isRequesting: step === 'requesting-permission',
    isDenied: step === 'denied',
    isSkipped: step === 'skipped',
    isAlreadyShown: step === 'already-shown',
    onAllow: () => permissionRef.send({ type: 'REQUEST_PERMISSION' }),
    onSkip: () => permissionRef.send({ type: 'SKIP_PERMISSION' }),
  };
}

/** Asks for the guest's location at the caller's place, where the experiment wants a primer there. */
export function useLocationPermissionPrimer(placement: PrimerPlacement): PermissionPrimer {
  return usePermissionPrimer(permissionKinds.location, placement);
}

/** Asks to send push notifications at the caller's place, where the experiment wants a primer there. */
export function usePushNotificationPermissionPrimer(placement: PrimerPlacement): PermissionPrimer {
  return usePermissionPrimer(permissionKinds.pushNotification, placement);
}

const pushPrimerVariants = ['A', 'B'];

/** Whether the experiment has a primer for push notifications. Without one, the app itself has to ask the device. */
export function usePushNotificationPermissionPrimerEnabled(): boolean {
  const variant = useFeatureFlag('DEZO-5256-geofencing-primer-variant');
  return permissionKinds.pushNotification.checkIfPrimerUsable() && pushPrimerVariants.includes(variant);
}
