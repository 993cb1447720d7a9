import { useActorRef } from '@xstate/react';
import { useEffect } from 'react';
import { useClient } from 'urql';
import { fromPromise } from 'xstate';

import { customizationLogger, fetchCustomizationData } from './fetchCustomizationData';
import type { CustomizationData, CustomizationMachineInput } from './machine/customizationContext';
import { type CustomizationActor, customizationMachine } from './machine/customizationMachine';

/** The machine's external actions: notices, telemetry, and the finished dish. */
export type CustomizationActions = NonNullable<Parameters<typeof customizationMachine.provide>[0]['actions']>;

/**
 * Runs the machine for one dish while the caller is mounted. The input is read only once: for another dish, mount the
 * caller again.
 */
export function useInitCustomizationMachine(
  input: CustomizationMachineInput,
  actions: CustomizationActions,
): CustomizationActor {
  const client = useClient();
  const actor = useActorRef(
    customizationMachine.provide({
      actors: {
        fetchCustomizationData: fromPromise<CustomizationData, CustomizationMachineInput>(({ input }) =>
          fetchCustomizationData(client, input),
        ),
      },
      actions,
    }),
    { input },
  );

  useEffect(() => {
    let last = '';
    const writeState = ({ value }: { value: unknown }) => {
      const state = JSON.stringify(value);
      if (state !== last) customizationLogger.debug(state);
      last = state;
    };
    writeState(actor.getSnapshot());
    const subscription = actor.subscribe(writeState);
    return () => subscription.unsubscribe();
  }, [actor]);

  return actor;
}
