import type { Client } from '@urql/core';
import { lightFormat } from 'date-fns/lightFormat';
import { useIntl } from 'react-intl';
import { useClient } from 'urql';

import { useTelemetry } from '@/domain/telemetry/telemetry';
import type { CreateAccountInput } from '@/order-api/schemaTypes.generated';
import { useNoticeBannersStackContext } from '@/plinth/notices';

import { identifyBy } from './accountData';
import { CreateAccountDocument, type CreateAccountMutation } from './CreateAccount.generated';
import { signInCustomer } from './signInCustomer';

export interface NewAccount {
  /** As the identity provider confirmed it. */
  email?: string;
  accessToken?: string;
  input?: CreateAccountInput;
}

/** "3/04/2026 9:05am". It starts with the app, and `format` would bring more script than a screen. */
function printForTracking(date: Date): string {
  const hours = date.getHours();
  const period = { 0: 'midnight', 12: 'noon' }[hours] ?? (hours < 12 ? 'am' : 'pm');
  return `${lightFormat(date, 'M/dd/yyyy')} ${hours % 12}:${lightFormat(date, 'mm')}${period}`;
}

async function checkIfCustomer(client: Client, accessToken: string): Promise<boolean> {
  try {
    return (await signInCustomer({ client, accessToken })).hasSignedIn;
  } catch {
    return false;
  }
}

/** Makes the account of somebody whom the identity provider knows and the order API does not; a notice tells why not. */
export function useCreateAccount(): (account: NewAccount) => Promise<{ hasCreatedAccount: boolean }> {
  const intl = useIntl();
  const client = useClient();
  const { track } = useTelemetry();
  const { push } = useNoticeBannersStackContext();

  return async ({ email, accessToken, input }) => {
    if (!accessToken || !input) return { hasCreatedAccount: false };
    const { data, error } = await client
      .mutation<CreateAccountMutation>(CreateAccountDocument, { input }, identifyBy(accessToken))
      .toPromise();
    const answer = data?.createAccount;
    const isCreated = answer?.__typename === 'CreateAccountSuccess';
    // An answer may get lost on its way, and the next attempt is refused then: whoever can sign in has an account.
    if (isCreated || (await checkIfCustomer(client, accessToken))) {
      const name = `${input.firstName} ${input.lastName}`;
      track('join.success', { name, email, date: printForTracking(new Date()), referred: false });
      return { hasCreatedAccount: true };
    }
    const text =
      answer?.fieldErrors[0]?.message ??
      intl.formatMessage({
        id: '9xai43',
        defaultMessage: 'Something went wrong, try again in a few moments...',
      });
    push({ text, palette: 'caution' });
    track('join.failure', { userError: text, systemError: error?.message });
    return { hasCreatedAccount: false };
  };
}
