/*
 * Turns a customer record into the text values of the profile form, and turns edited values into
 * the input for an update. `profileFields` sets which fields exist, and both the `ProfileValues`
 * type and the comparison of edited with saved values follow from it. The rules take a value and
 * return a key of `profileMessages`, or undefined when the value passes, so the caller decides how
 * to word a fault.
 */
import { isValid } from 'date-fns/isValid';
import { parseISO } from 'date-fns/parseISO';

import { formatBirthdayForSubmit } from '@/common/dates/calendarDays';
import type { UpdateCustomerInput } from '@/order-api/schemaTypes.generated';

import type { CustomerProfileFieldsQuery } from './Profile.generated';

export type ProfileRecord = NonNullable<CustomerProfileFieldsQuery['currentCustomer']>;

/** The form's values, all as text. */
export type ProfileValues = Record<(typeof profileFields)[number], string>;

export const profileFields = ['firstName', 'lastName', 'email', 'phoneNumber', 'zipCode', 'birthday'] as const;

export function getProfileValues(customer: ProfileRecord): ProfileValues {
  return {
    firstName: customer.firstName ?? '',
    lastName: customer.lastName ?? '',
    email: customer.email ?? '',
    phoneNumber: customer.phoneNumber ?? '',
    zipCode: customer.zipCode ?? '',
    birthday: getMonthAndDay(customer.birthday),
  };
}

/** The picker knows no years. */
function getMonthAndDay(birthday: string | null): string {
  // An impossible date such as 1990-02-30 becomes an empty text, just like a missing one.
  if (!birthday || !isValid(parseISO(birthday))) return '';
  // Cutting the text, instead of reading a Date, keeps the time zone out of it:
  // '1990-07-04T00:00:00Z' gives '07/04' everywhere.
  const [, month, day] = birthday.slice(0, 10).split('-');
  return `${month}/${day}`;
}

export function findChangedFields(values: ProfileValues, saved: ProfileValues): (keyof ProfileValues)[] {
  return profileFields.filter((name) => values[name] !== saved[name]);
}

/**
 * The email address is left out, so a change to it is found by `findChangedFields` but not sent
 * from here. The phone number goes out under the name `contactNumber`.
 */
export function getProfileInput({ firstName, lastName, phoneNumber, zipCode, birthday }: ProfileValues) {
  return {
    firstName,
    lastName,
    contactNumber: phoneNumber,
    zipCode,
    birthday: formatBirthdayForSubmit(birthday),
  } satisfies UpdateCustomerInput;
}

export const profileMessages = {
  firstNameMissing: { id: 'formFirstNameRequired', defaultMessage: 'First name is required' },
  lastNameMissing: { id: 'formLastNameRequired', defaultMessage: 'Last name is required' },
  nameCharactersInvalid: { id: 'formInvalidCharacters', defaultMessage: '{field_name} name has invalid characters' },
  nameTooLong: {
    id: 'formMaxNameLength',
    defaultMessage: '{field_name} name should be no more than 50 characters',
  },
  phoneNumberMissing: { id: 'formPhoneNumberRequired', defaultMessage: 'Phone number is required' },
  phoneNumberInvalid: {
    id: 'formValidationPhoneNumber',
    defaultMessage: 'Please enter a valid phone number (10 digits)',
  },
  zipCodeMissing: { id: 'formZipCodeRequired', defaultMessage: 'Zip code is required' },
  zipCodeInvalid: { id: 'formValidationZipCode', defaultMessage: 'Zip code is invalid' },
} as const;

type Fault = keyof typeof profileMessages;

/** Finds the reason why the order API would refuse a value. Phone numbers need another check, by a larger library. */
export const profileRules = {
  firstName: (name: string) => (name ? findNameFault(name) : 'firstNameMissing'),
  lastName: (name: string) => (name ? findNameFault(name) : 'lastNameMissing'),
  phoneNumber(digits: string): Fault | undefined {
    if (!digits) return 'phoneNumberMissing';
    return /^\d{10}$/.test(digits) ? undefined : 'phoneNumberInvalid';
  },
  zipCode(zipCode: string): Fault | undefined {
    if (!zipCode) return 'zipCodeMissing';
    // Lower case letters, spaces and hyphens fail: '10014' passes, '10014-1234' doesn't.
    return /^[\dA-Z]{3,8}$/.test(zipCode) ? undefined : 'zipCodeInvalid';
  },
};

function findNameFault(name: string): Fault | undefined {
  // Only unaccented letters and white space pass. This check comes first, so a long name with a
  // digit is reported for its characters, not its length.
  if (!/^[A-Za-z\s]+$/.test(name)) return 'nameCharactersInvalid';
  // 50 characters still pass, 51 don't.
  return name.length > 50 ? 'nameTooLong' : undefined;
}
