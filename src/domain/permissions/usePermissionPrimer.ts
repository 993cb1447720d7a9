import { useActorRef, useSelector } from '@xstate/react';

import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import { useTelemetry } from '@/domain/telemetry/useTelemetry';

import type { PermissionKind } from './permissionKinds';
import { permissionMachine } from './permissionMachine';

/** How far the guest is with one permission, and the two answers to its primer. */
export interface PermissionPrimer {
  /** Whether it is still open if the primer shows at all. */
  isLoading: boolean;
  /** Whether the primer is on the screen, also below the device's own prompt. */
  isPrimerActive: boolean;
  /** Whether the device's prompt is up. */
  isRequesting: boolean;
  isDenied: boolean;
  isSkipped: boolean;
  /** Whether the guest chose "Not now" lately. */
  isAlreadyShown: boolean;
  onAllow(): void;
  onSkip(): void;
}

/** Where a primer may show is an experiment: the caller's place is right for some of its variants. */
export interface PrimerPlacement {
  variants: readonly string[];
}

export function usePermissionPrimer(kind: PermissionKind, { variants }: PrimerPlacement): PermissionPrimer {
  const { track } = useTelemetry();
  const variant = useFeatureFlag('DEZO-5256-geofencing-primer-variant');
  const { events, entryPoints, permission } = kind;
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
  const isPrimerEnabled = permission.isAvailable && variants.includes(variant);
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
