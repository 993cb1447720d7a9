import { checkIfPersonal } from './checkIfPersonal';

/** A name is mostly a dish's. Beside an e-mail address it is a person's, beside a zip code perhaps their home's. */
function checkIfNameOfPerson(fieldName: string, record: object): boolean {
  return fieldName === 'name' && ('email' in record || 'zip' in record);
}

function leaveOutPersonal(this: object, fieldName: string, value: unknown): unknown {
  return checkIfPersonal(fieldName) || checkIfNameOfPerson(fieldName, this) ? undefined : value;
}

/** The value as JSON, without its personal fields. */
export function describeForLog(value: unknown): string {
  try {
    return JSON.stringify(value, leaveOutPersonal) ?? '';
  } catch {
    // A record that holds itself, for one. No log line is worth an error at the caller.
    return '[unreadable]';
  }
}
