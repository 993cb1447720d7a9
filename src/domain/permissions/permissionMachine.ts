import { fromPromise, setup } from 'xstate';

import { noop } from '@/common/functions/noop';
import type { DevicePermission } from '@/device/permissions/DevicePermission';
import { getStoredText } from '@/device/storage/getStoredText';
import { removeStoredText } from '@/device/storage/removeStoredText';
import { setStoredText } from '@/device/storage/setStoredText';

import type { PermissionKind } from './permissionKinds';

const PRIMER_SUPPRESSION_MS = 14 * 24 * 60 * 60 * 1000;
const SUPPRESSED_FOREVER = -1;
const ALLOW_ONCE = 'allow_once';

interface PermissionContext {
  kind: PermissionKind;
  isPrimerEnabled: boolean;
}

/**
 * Decides whether the guest sees a primer, our own explanation, before the device asks for a permission: its prompt
 * comes only once. Who runs the machine adds the actions that tell of its steps.
 */
export const permissionMachine = setup({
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
