import { useEffect, useEffectEvent, useRef } from 'react';
import { useForm, useWatch } from 'react-hook-form';
import { useIntl } from 'react-intl';

import { noop } from '@/common/functions/functions';
import { loadPhoneNumberTools } from '@/plinth/fields/phone-number/loadPhoneNumberTools';

import {
  findChangedFields,
  getProfileValues,
  type ProfileRecord,
  type ProfileValues,
  profileFields,
  profileMessages,
  profileRules,
} from './profileValues';

/** Holds what the customer types. It follows their record wherever they have not typed anything. */
export function useProfileForm({ customer, hasZipCode }: { customer: ProfileRecord; hasZipCode: boolean }) {
  const saved = getProfileValues(customer);
  const form = useForm<ProfileValues>({ mode: 'onTouched', defaultValues: saved });
  const changedFields = findChangedFields({ ...saved, ...useWatch({ control: form.control }) }, saved);

  /** Takes over a record, except where the form no longer holds what it held. */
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
  // biome-ignore lint/correctness/useExhaustiveDependencies: each record of the customer is taken over once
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

  // A name that the account has already is good, whatever the rules are by now.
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
        // Without a network they may not load. The order API tests the number too.
        const tools = await loadPhoneNumberTools().catch(noop);
        return !tools || tools.isValidPhoneNumber(digits, 'US') || explain('phoneNumberInvalid');
      },
    },
    zipCode: { validate: (zipCode: string) => !hasZipCode || explain(profileRules.zipCode(zipCode)) },
  };
}
