import { checkIfPersonal } from './checkIfPersonal';
import { describeForLog } from './describeForLog';

/** The property's name and its value as JSON; of a personal one only the name. */
export function describePropertyForLog(name: string, value: unknown): string {
  return `${name}, ${checkIfPersonal(name) ? '…' : describeForLog(value)}`;
}
