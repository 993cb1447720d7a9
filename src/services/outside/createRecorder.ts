import { recordSentEvent } from './sentEvents';

/** Makes the operations of a stand-in for a service that only listens: each call can be read in the sent events. */
export function createRecorder(service: string) {
  return (operation: string) =>
    async (...details: unknown[]): Promise<void> =>
      recordSentEvent({ service, operation, details });
}
