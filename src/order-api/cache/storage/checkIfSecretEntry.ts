import { secretFields } from './secretFields';

const names = Object.values(secretFields).flat().join('|');
/** Entries are named by the way to them: `Query%2echatToken.token`, `Query.restaurant({"id":"soho"})`. */
const secretEntry = new RegExp(`^Session:|(\\.|%2e)(${names})($|[.(]|%2e)`);

/** Whether an entry of the cache must not be written to the device. */
export function checkIfSecretEntry(name: string): boolean {
  return secretEntry.test(name);
}
