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
export function checkIfPersonal(fieldName: string): boolean {
  return personalFields.has(fieldName.replace(/^dlv_/, ''));
}
