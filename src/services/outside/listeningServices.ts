import { getEnvVars } from '@/common/settings/getEnvVars';

import { recordSentEvent } from './sentEvents';

/** Whether a stand-in may make up answers. Real analytics would count them as something that guests did. */
export function checkIfMayInvent(): boolean {
  return !getEnvVars().MIXPANEL_PROJECT_TOKEN;
}

/** Makes the functions of a stand-in for a service that only receives data. Each call is recorded. */
export function createRecorder(service: string) {
  return (operation: string) =>
    async (...details: unknown[]): Promise<void> =>
      recordSentEvent({ service, operation, details });
}

type Listen = ReturnType<ReturnType<typeof createRecorder>>;

/** Makes a stand-in for a service that only receives data. */
export function createListener<Operation extends string>(service: string, operations: readonly Operation[]) {
  const record = createRecorder(service);
  return Object.fromEntries(operations.map((name) => [name, record(name)])) as Record<Operation, Listen>;
}

type Operations<Service> = Record<keyof Service, (...details: never[]) => Promise<void>>;

/** Wraps a service so that its functions never fail. Guests don't need to know about its failures. */
export function silenceFailures<Service extends Operations<Service>>(service: Service): Service {
  const silent = Object.entries<(...details: never[]) => Promise<void>>(service).map(([name, operation]) => [
    name,
    async (...details: never[]) => {
      try {
        await operation(...details);
      } catch {
        // The guest's order is more important than a report about it.
      }
    },
  ]);
  return Object.fromEntries(silent) as Service;
}
