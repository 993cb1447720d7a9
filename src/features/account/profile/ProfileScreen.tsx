import { useRouter } from 'expo-router';
import { useState } from 'react';
import { useIntl } from 'react-intl';
import { type Client, useClient } from 'urql';

import { A11Y_SELECTORS, useA11ySelector } from '@/common/accessibility/a11ySelectors';
import { useTelemetry } from '@/domain/telemetry/telemetry';
import { getApiError } from '@/order-api/getApiError';
import { askAnew } from '@/order-api/requests';
import type { UpdateCustomerInput } from '@/order-api/schemaTypes.generated';
import { LoadingPlaceholder } from '@/plinth/loading';
import { useNoticeBannersStackContext } from '@/plinth/notices';
import { useResponsive } from '@/plinth/theme';

import { AccountFailure } from '../AccountFailure';
import { AccountScreenContainer, AccountScreenSection, AccountScreenTitle } from '../AccountPage';
import { AccountDeletion } from './AccountDeletion';
import {
  CustomerProfileFieldsDocument,
  type CustomerProfileFieldsQuery,
  useCustomerProfileFieldsQuery,
  useUpdateCustomerProfileMutation,
} from './Profile.generated';
import { ProfileForm } from './ProfileForm';
import { getProfileInput, getProfileValues, type ProfileRecord } from './profileValues';

/** Who the customer is, to be read and changed. */
export function ProfileScreen() {
  const { formatMessage } = useIntl();
  return (
    <AccountScreenContainer
      screen="profile"
      testID="profile-screen"
      {...useA11ySelector(A11Y_SELECTORS.ACCOUNT.PROFILE.CONTAINER).props}
    >
      <AccountScreenTitle title={formatMessage({ id: 'accountProfileTitle', defaultMessage: 'Account info' })} />
      <AccountScreenSection>
        <Profile />
      </AccountScreenSection>
    </AccountScreenContainer>
  );
}

const rowHeights = [60, 70, 70, 70, 70, 70, 80];

function Profile() {
  const { isXS } = useResponsive().currentBreakpoint;
  const leave = useLeaveAccountPage();
  const { customer, setCustomer, isLoading, reload } = useProfile();
  const { saveProfile, isSaving } = useSaveProfile(setCustomer);

  if (customer) {
    return (
      <>
        <ProfileForm
          customer={customer}
          isSubmitting={isSaving}
          submitForm={saveProfile}
          onFormReset={isXS ? leave : undefined}
        />
        <AccountDeletion isDisabled={isSaving} />
      </>
    );
  }
  if (isLoading) return <LoadingPlaceholder rows={rowHeights.length} rowHeight={rowHeights} palette="cream" />;
  return <AccountFailure onRetry={reload} />;
}

/**
 * The customer's whole record, as of the last good answer. What the cache puts together before it, or after a failure,
 * may lack a field: a form of that would send it back empty.
 */
function useProfile() {
  const [{ data, error, fetching, stale }, refetch] = useCustomerProfileFieldsQuery({
    requestPolicy: 'cache-and-network',
  });
  const [customer, setCustomer] = useState<ProfileRecord>();
  const isLoading = fetching || stale;
  const latest = isLoading || error ? undefined : data?.currentCustomer;
  if (latest && latest !== customer) setCustomer(latest);
  return {
    customer: latest ?? customer,
    setCustomer,
    isLoading,
    reload: () => refetch({ requestPolicy: 'network-only' }),
  };
}

/** For the menu that led here, also when a link did. */
function useLeaveAccountPage(): () => void {
  const router = useRouter();
  return () => (router.canGoBack() ? router.back() : router.dismissTo('/account/menu'));
}

/** The record, if it is as it was to be: an answer may get lost when all is saved. */
async function findSavedProfile(client: Client, input: UpdateCustomerInput): Promise<ProfileRecord | undefined> {
  const { data } = await askAnew<CustomerProfileFieldsQuery>(client, CustomerProfileFieldsDocument);
  const record = data?.currentCustomer;
  if (!record) return undefined;
  return JSON.stringify(getProfileInput(getProfileValues(record))) === JSON.stringify(input) ? record : undefined;
}

function useSaveProfile(onSaved: (customer: ProfileRecord) => void) {
  const { formatMessage } = useIntl();
  const { track } = useTelemetry();
  const { push } = useNoticeBannersStackContext();
  const client = useClient();
  const [, updateCustomer] = useUpdateCustomerProfileMutation();
  const [isSaving, setIsSaving] = useState(false);

  async function saveProfile(input: UpdateCustomerInput): Promise<ProfileRecord | undefined> {
    setIsSaving(true);
    const { data, error } = await updateCustomer({ input });
    const answered = error ? undefined : data?.updateCustomer?.customer;
    const customer = error?.networkError ? await findSavedProfile(client, input) : answered;
    setIsSaving(false);
    if (customer) {
      onSaved(customer);
      return customer;
    }

    const text = formatMessage({
      id: 'accountProfileError',
      defaultMessage: 'Oops! We were unable to save your changes. Try again in a bit.',
    });
    track('account.profile_save_failed', { userError: text, systemError: getApiError(error, data) });
    push({ text, palette: 'caution' });
  }

  return { saveProfile, isSaving };
}
