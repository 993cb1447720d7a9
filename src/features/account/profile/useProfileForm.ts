import { useEffect, useEffectEvent, useRef } from 'react';
import { useForm, useWatch } from 'react-hook-form';
import { useIntl } from 'react-intl';
import { loadPhoneNumberTools } from '@/plinth/fields/phone-number/loadPhoneNumberTools';
import { settleWithin } from '@/services/outside/requests';

import {
  findChangedFields,
  getProfileValues,
  type ProfileRecord,
  type ProfileValues,
  profileFields,
  profileMessages,
  profileRules,
} from './profileValues';

const TOOLS_PATIENCE_MS = 2_000;

interface ProfileFormOptions {
  customer: ProfileRecord;
  sent?: ProfileValues;
  hasZipCode: boolean;
}

/** The profile's form. When the customer's record changes, the fields that they haven't edited follow it. */
export function useProfileForm({ customer, sent, hasZipCode }: ProfileFormOptions) {
  const saved = getProfileValues(customer);
  const form = useForm<ProfileValues>({ mode: 'onTouched', defaultValues: sent ?? saved });
  const changedFields = findChangedFields({ ...saved, ...useWatch({ control: form.control }) }, saved);

  /** Takes the values of a record, except for fields that the customer has changed since. */
  function takeOver(record: ProfileValues, held: ProfileValues): void {
    for (const name of profileFields) {
      if (form.getValues(name) === held[name]) form.setValue(name, record[name]);
    }
  }

  const known = useRef(saved);
  const follow = useEffectEvent(() => {
    takeOver(saved, known.current);
    known.current = saved;
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: the form follows only when the customer's record changes
  useEffect(() => follow(), [customer]);

  return {
    form,
    rules: useFormValidation(saved, hasZipCode),
    changedFields,
    isSubmitAllowed: changedFields.length > 0,
    resetForm: () => form.reset(saved),
    takeOver,
  };
}

function useFormValidation(saved: ProfileValues, hasZipCode: boolean) {
  const { formatMessage } = useIntl();
  const explain = (fault: keyof typeof profileMessages | undefined, fieldName?: string) =>
    fault ? formatMessage(profileMessages[fault], { field_name: fieldName }) : true;

  // The account's current name is always valid, even if it breaks a newer rule.
  return {
    firstName: {
      validate: (name: string) => name === saved.firstName || explain(profileRules.firstName(name), 'First'),
    },
    lastName: {
      validate: (name: string) => name === saved.lastName || explain(profileRules.lastName(name), 'Last'),
    },
    phoneNumber: {
      async validate(digits: string) {
        const fault = profileRules.phoneNumber(digits);
        if (fault) return explain(fault);
        // The tools may not load without a network. The order API checks the number, too.
        const tools = await settleWithin(TOOLS_PATIENCE_MS, loadPhoneNumberTools());
        return !tools || tools.isValidPhoneNumber(digits, 'US') || explain('phoneNumberInvalid');
      },
    },
    zipCode: { validate: (zipCode: string) => !hasZipCode || explain(profileRules.zipCode(zipCode)) },
  };
}
