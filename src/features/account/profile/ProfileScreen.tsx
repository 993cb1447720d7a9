/*
 * Loads the customer's profile, shows it as a form and saves the edits. The save under way ties
 * the parts together: while it is set, reading pauses, the form shows the sent values and is
 * locked, and the link for deletion is disabled. It outlives the page, so a customer who leaves
 * and returns during a save still finds it. Once the save ends, its record goes to useProfile
 * through setCustomer, and reading resumes.
 */
import { useRouter } from 'expo-router';
import { useState } from 'react';
import { useIntl } from 'react-intl';
import { type Client, useClient } from 'urql';

import { A11Y_SELECTORS, useA11ySelector } from '@/common/accessibility/a11ySelectors';
import { useSaveUnderWay } from '@/domain/customer/useSaveUnderWay';
import { useTelemetry } from '@/domain/telemetry/telemetry';
import { getApiError } from '@/order-api/getApiError';
import { askAnew, sendOnce } from '@/order-api/requests';
import { LoadingPlaceholder } from '@/plinth/loading';
import { useNoticeBannersStackContext } from '@/plinth/notices';
import { useResponsive } from '@/plinth/theme';

import { AccountFailure } from '../AccountFailure';
import { AccountScreenContainer, AccountScreenSection, AccountScreenTitle } from '../AccountPage';
import { AccountDeletion } from './AccountDeletion';
import {
  CustomerProfileFieldsDocument,
  type CustomerProfileFieldsQuery,
  UpdateCustomerProfileDocument,
  type UpdateCustomerProfileMutation,
  useCustomerProfileFieldsQuery,
} from './Profile.generated';
import { ProfileForm } from './ProfileForm';
import { getProfileInput, getProfileValues, type ProfileRecord, type ProfileValues } from './profileValues';

/** The customer's profile, which they can edit here. */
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

/**
 * One height for each row of the placeholder. The number of rows is taken from this list too, so
 * the two can't differ.
 */
const rowHeights = [60, 70, 70, 70, 70, 70, 80];

function Profile() {
  const { isXS } = useResponsive().currentBreakpoint;
  const leave = useLeaveAccountPage();
  const [save, setSave] = useSaveUnderWay<ProfileSave>('profile');
  const { customer, setCustomer, isLoading, reload } = useProfile(save);
  const saveProfile = useSaveProfile({ setSave, onSaved: setCustomer });

  // Checked before loading and failure: once there is a record, neither a refresh nor a failed one
  // replaces the form, which would lose the input.
  if (customer) {
    return (
      <>
        <ProfileForm
          customer={customer}
          sent={save?.sent}
          submitForm={(sent) => saveProfile({ sent, customer })}
          onFormReset={isXS ? leave : undefined}
        />
        <AccountDeletion isDisabled={save !== undefined} />
      </>
    );
  }
  if (isLoading) return <LoadingPlaceholder rows={rowHeights.length} rowHeight={rowHeights} palette="cream" />;
  // Reached when loading has ended without any record, be it through an error or an answer without
  // a customer.
  return <AccountFailure onRetry={reload} />;
}

/**
 * What the page needs when it is opened again during a save: sent fills the form, and customer
 * takes the place of the paused read.
 */
interface ProfileSave {
  sent: ProfileValues;
  /** The record before the save. */
  customer: ProfileRecord;
}

/**
 * The customer's complete record from the last good answer. Before that, or after a failure, the cache may lack a
 * field. A form with such data would save the field as empty.
 */
function useProfile(save?: ProfileSave) {
  const [{ data, error, fetching, stale }, refetch] = useCustomerProfileFieldsQuery({
    requestPolicy: 'cache-and-network',
    // During a save, a slow read could find the old record and bring it back afterwards.
    pause: save !== undefined,
  });
  // The initial value matters when the page opens during a save. Reading is paused then, so the
  // record from before the save is all there is to show.
  const [customer, setCustomer] = useState(save?.customer);
  const isLoading = fetching || stale;
  // Leaves out data that is still being refreshed and data that came with an error, as either may
  // be incomplete.
  const latest = isLoading || error ? undefined : data?.currentCustomer;
  // Setting state while rendering ends here after one more pass, since customer is then the same
  // object as latest.
  if (latest && latest !== customer) setCustomer(latest);
  return {
    customer: latest ?? customer,
    setCustomer,
    isLoading,
    // Goes past the cache, so that trying again really asks the server.
    reload: () => refetch({ requestPolicy: 'network-only' }),
  };
}

/** Goes back to the menu. This also works when a link has opened the page. */
function useLeaveAccountPage(): () => void {
  const router = useRouter();
  return () => (router.canGoBack() ? router.back() : router.dismissTo('/account/menu'));
}

/**
 * An error discards the data, even if some came along, so a partial record isn't compared with the
 * input.
 */
async function fetchProfile(client: Client): Promise<ProfileRecord | undefined> {
  const { data, error } = await askAnew<CustomerProfileFieldsQuery>(client, CustomerProfileFieldsDocument);
  return (!error && data?.currentCustomer) || undefined;
}

const FAILURE_ID = 'profile-failure';

const messages = {
  failure: {
    id: 'accountProfileError',
    defaultMessage: 'Oops! We were unable to save your changes. Try again in a bit.',
  },
  outcomeUnknown: {
    id: 'account.profileOutcomeUnknown',
    defaultMessage: 'We have not heard back about your changes. Try again in a bit.',
  },
} as const;

/**
 * setSave gets the save before the request and undefined after it, whatever the outcome. onSaved
 * is called only with a record.
 */
interface SaveOptions {
  setSave: (save: ProfileSave | undefined) => void;
  onSaved: (customer: ProfileRecord) => void;
}

function useSaveProfile({ setSave, onSaved }: SaveOptions) {
  const { formatMessage } = useIntl();
  const { track } = useTelemetry();
  const { push, remove } = useNoticeBannersStackContext();
  const client = useClient();

  return async (save: ProfileSave): Promise<ProfileRecord | undefined> => {
    // Made once, because it is both what is sent and what hasHappened compares with.
    const input = getProfileInput(save.sent);
    remove(FAILURE_ID);
    setSave(save);
    // When in doubt, the record is read and turned into an input the same way as the form's
    // values, so that both texts have the same form. A stored birthday of 1990-03-07 becomes
    // 1752-03-07 on both sides, so its year makes no difference.
    const { outcome, data, found, error } = await sendOnce<UpdateCustomerProfileMutation, ProfileRecord>(
      client,
      UpdateCustomerProfileDocument,
      { input },
      {
        doubt: {
          ask: () => fetchProfile(client),
          hasHappened: (record) => JSON.stringify(getProfileInput(getProfileValues(record))) === JSON.stringify(input),
          // An answer with an error may concern only one field, while the record was saved.
          doubtsRefusal: true,
        },
      },
    );
    // Needed after a failure as well: otherwise the form would stay locked and reading paused.
    setSave(undefined);
    // A record found by asking counts first, even if the answer had an error. Without one, an
    // answer with an error or without a customer means that nothing was saved.
    const customer = found ?? (error ? undefined : data?.updateCustomer?.customer);
    if (customer) {
      onSaved(customer);
      return customer;
    }

    // From here the function gives undefined, which tells the form to keep the input. The text for
    // 'unknown' doesn't claim that the save failed, since it may have worked.
    const text = formatMessage(outcome === 'unknown' ? messages.outcomeUnknown : messages.failure);
    track('account.profile_save_failed', { userError: text, systemError: getApiError(error, data) });
    push({ id: FAILURE_ID, text, palette: 'caution' });
  };
}
