/** A member of a result's union that says no. Some carry the text as `message`, others as `errorMessage`. */
export interface Refusal {
  __typename: string;
  status: string;
  message: string;
  errorMessage: string;
}

export function refusal(__typename: string, message: string): Refusal {
  return { __typename, status: 'REFUSED', message, errorMessage: message };
}

/** Takes each field's error, or false for a valid field. Returns null when all fields are valid. */
export function validationError(wrong: Record<string, string | false>): Refusal | null {
  const fieldErrors = Object.entries(wrong).flatMap(([field, message]) => (message ? [{ field, message }] : []));
  const [first] = fieldErrors;
  return first ? Object.assign(refusal('ValidationError', first.message), { fieldErrors }) : null;
}
