type Text = string | null | undefined;

/** What outside services may learn about a signed-in customer; of a guest nothing is set. */
export interface CustomerRecord {
  id?: Text;
  /** By this id all of them know the customer, so that their data can be put together. */
  trackingUuid?: Text;
  firstName?: Text;
  lastName?: Text;
  email?: Text;
  phoneNumber?: Text;
}

const personalFields = new Set([
  'email',
  '$email',
  '$name',
  'firstName',
  'lastName',
  'first_name',
  'last_name',
  'phoneNumber',
  'phone_number',
  'street',
  'predictionAddress',
  'city',
  'state',
  'zipCode',
  'zip',
  'postal_code',
  'country',
  'lat',
  'lng',
  'enhanced_conversion_data',
]);

/** Whether a field of this name says who a guest is or where they are: such values are sent, never written to a log. */
function checkIfPersonal(fieldName: string): boolean {
  return personalFields.has(fieldName.replace(/^dlv_/, ''));
}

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

/** The property's name and its value as JSON; of a personal one only the name. */
export function describePropertyForLog(name: string, value: unknown): string {
  return `${name}, ${checkIfPersonal(name) ? '…' : describeForLog(value)}`;
}
