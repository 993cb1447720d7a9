import { useActorRef } from '@xstate/react';
import { useEffect } from 'react';
import { useClient } from 'urql';
import { fromPromise } from 'xstate';

import { customizationLogger, fetchCustomizationData } from './fetchCustomizationData';
import type { CustomizationData, CustomizationMachineInput } from './machine/customizationContext';
import { type CustomizationActor, customizationMachine } from './machine/customizationMachine';

/** What leaves the machine: notices, telemetry, and the finished dish. */
export type CustomizationActions = NonNullable<Parameters<typeof customizationMachine.provide>[0]['actions']>;

/**
 * Puts a dish together for as long as the caller is there. The input is read once: for another dish, mount the caller
 * anew.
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
