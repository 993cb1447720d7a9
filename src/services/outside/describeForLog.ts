import { checkIfPersonal } from './checkIfPersonal';

/** The value as JSON, without its personal fields. */
export function describeForLog(value: unknown): string {
  try {
    return JSON.stringify(value, (name, field) => (checkIfPersonal(name) ? undefined : field)) ?? '';
  } catch {
    // A record that holds itself, for one. No log line is worth an error at the caller.
    return '[unreadable]';
  }
}
