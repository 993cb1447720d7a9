type Text = string | null | undefined;

/** The data about a signed-in customer that outside services may get. For a guest, it is empty. */
export interface CustomerRecord {
  id?: Text;
  /** All services know the customer by this id, so that their data can be combined. */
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

/** Whether a field of this name identifies or locates a guest. Such values are sent, but never logged. */
function checkIfPersonal(fieldName: string): boolean {
  return personalFields.has(fieldName.replace(/^dlv_/, ''));
}

/** Whether "name" is that of a person or their home. Beside an email address or a zip code, it isn't that of a dish. */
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
    // This happens, for example, when a record contains itself. The caller must not fail because of a log line.
    return '[unreadable]';
  }
}

/** Gives a property's name and its value as JSON. A personal value is left out. */
export function describePropertyForLog(name: string, value: unknown): string {
  return `${name}, ${checkIfPersonal(name) ? '…' : describeForLog(value)}`;
}
