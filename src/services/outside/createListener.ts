import { createRecorder } from './createRecorder';

type Listen = ReturnType<ReturnType<typeof createRecorder>>;

/** Plays a service that only listens and never answers. */
export function createListener<Operation extends string>(service: string, operations: readonly Operation[]) {
  const record = createRecorder(service);
  return Object.fromEntries(operations.map((name) => [name, record(name)])) as Record<Operation, Listen>;
}
