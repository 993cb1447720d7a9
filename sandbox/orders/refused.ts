import { isUnionType } from 'graphql';

import { type Refusal, refusal, validationError } from '../order-api/refusal.ts';
import { schema } from '../order-api/schema.ts';

/** Ends an operation before it has changed anything. */
export class Refused extends Error {
  readonly type: string;
  /** The input field to blame, where there is one. */
  readonly field: string;
  /** Further fields of the result. */
  readonly details: object;

  constructor(type: string, message: string, field = 'input', details: object = {}) {
    super(message);
    this.type = type;
    this.field = field;
    this.details = details;
  }
}

export function refuseIf(holds: boolean, ...refusal: ConstructorParameters<typeof Refused>): void {
  if (holds) throw new Refused(...refusal);
}

/** Finds the union's member for a refusal. A refusal without a member becomes a validation error. */
function memberOf(union: string, { type, message, field, details }: Refused): Refusal | null {
  const result = schema.getType(union);
  const isMember = isUnionType(result) && result.getTypes().some(({ name }) => name === type);
  return isMember && type !== 'ValidationError'
    ? Object.assign(refusal(type, message), details)
    : validationError({ [field]: message });
}

/** Carries the operation out. A refusal becomes a member of the result's union. */
export function answer<Result>(union: string, carryOut: () => Result): Result | Refusal | null {
  try {
    return carryOut();
  } catch (error) {
    if (error instanceof Refused) return memberOf(union, error);
    throw error;
  }
}
