interface Profile {
  firstName: string;
  lastName: string;
  phoneNumber: string;
  zipCode?: string | null;
  birthday?: string | null;
}

const name = /^[\p{L}\p{M}\s'’.-]{1,50}$/u;

/** An error for each wrong field of a profile. Only an order checks whether the phone number can be called. */
export function wrongProfile(profile: Profile): Record<string, string | false> {
  const { firstName, lastName, phoneNumber, zipCode, birthday } = profile;
  return {
    firstName: !name.test(firstName) && 'Please give your first name, in at most 50 letters.',
    lastName: !name.test(lastName) && 'Please give your last name, in at most 50 letters.',
    phoneNumber: !/^\d{10}$/.test(phoneNumber) && 'Please give a phone number of 10 digits.',
    zipCode: !!zipCode && !/^[\w -]{3,8}$/.test(zipCode) && 'Please check the zip code.',
    birthday: !!birthday && !/^\d{4}-\d\d-\d\d$/.test(birthday) && 'Please check the birthday.',
  };
}
