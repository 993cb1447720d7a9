/*
 * Lets customers request the deletion of their account: a link opens a dialog about the
 * consequences, and the dialog's button sends the request. The request goes through sendOnce,
 * which also gets a way to ask whether a deletion is already in progress, for when the answer is
 * in doubt. Success shows a notice, closes the dialog and starts the sign-out. With another
 * outcome, a notice about the failure appears and the dialog stays open.
 */
import { useState } from 'react';
import { useIntl } from 'react-intl';
import { ScrollView, StyleSheet, View } from 'react-native';
import { type Client, useClient } from 'urql';

import { getPrivacyEmail } from '@/common/settings/appLinks';
import { useContentfulContentTypeEntry } from '@/domain/content/contentEntries';
import { organizationPages } from '@/domain/content/organization-links/OrganizationLinksSection';
import { useTelemetry } from '@/domain/telemetry/telemetry';
import { askAnew, sendOnce } from '@/order-api/requests';
import { Button } from '@/plinth/buttons';
import { TextLink, TextLinkify } from '@/plinth/links';
import { getIosModalPresentationConfig } from '@/plinth/modals';
import { useNoticeBannersStackContext } from '@/plinth/notices';
import { theme, useResponsive } from '@/plinth/theme';
import { LoadingAnimation } from '@/ui/loading/LoadingAnimation';
import { Modal } from '@/ui/modal/Modal';

import { useSignOutEverywhere } from '../AccountMenuSignOutItem';
import {
  AccountDeletionProgressDocument,
  type AccountDeletionProgressQuery,
  RequestAccountDeletionDocument,
  type RequestAccountDeletionMutation,
} from './Profile.generated';

const title = { id: 'accountDeleteTrigger', defaultMessage: 'Delete account' } as const;

/**
 * A fixed id, so that the next attempt can remove the notice of the last one.
 */
const FAILURE_ID = 'account-deletion-failure';

/** The link to delete the account, and the dialog that explains the consequences. */
export function AccountDeletion({ isDisabled }: { isDisabled: boolean }) {
  const { formatMessage } = useIntl();
  const { track } = useTelemetry();
  const [isVisible, setIsVisible] = useState(false);
  // The sign-out is held here and not in the dialog for the request, since that one is closed just
  // before signOut is called. The sign-out's own dialog is rendered beside it.
  const { signOut, signOutDialog } = useSignOutEverywhere();

  const show = () => {
    // Counts the opening of the dialog. The request itself has its own event, in
    // requestAccountDeletion.
    track('account.profile_request_deletion_tapped');
    setIsVisible(true);
  };
  return (
    <View style={styles.place}>
      <TextLink testID="account.delete.trigger" palette="caution" disabled={isDisabled} onPress={show}>
        {formatMessage(title)}
      </TextLink>
      <RequestAccountDeletionModal visible={isVisible} onClose={() => setIsVisible(false)} onSuccess={signOut} />
      {signOutDialog}
    </View>
  );
}

interface RequestAccountDeletionModalProps {
  visible: boolean;
  onClose: () => void;
  /**
   * Called after onClose, and only when the request counts as accepted.
   */
  onSuccess: () => void;
}

function RequestAccountDeletionModal({ visible, onClose, onSuccess }: RequestAccountDeletionModalProps) {
  const { formatMessage } = useIntl();
  const { match } = useResponsive();
  // This component is rendered with the link, even while the dialog is hidden. So the hook runs
  // early, and the text may be there before the dialog opens.
  const { isLoadingContentfulData, body } = useAccountDeletionContentfulData();
  const { isDeletingAccount, requestAccountDeletion } = useAccountDeletion({ onClose, onSuccess });
  // While the text is loading, the footer with the button is absent too. So the request can't be
  // confirmed before the consequences can be read.
  return (
    <Modal
      visible={visible}
      size={match(['full', 'medium'])}
      fitHeight
      accessibilityLabel={formatMessage(title)}
      {...getIosModalPresentationConfig()}
      onRequestClose={onClose}
    >
      <Modal.Header onClose={onClose}>{formatMessage(title)}</Modal.Header>
      {isLoadingContentfulData ? (
        <LoadingAnimation size="small" />
      ) : (
        <>
          <ScrollView style={styles.text}>
            <Modal.BodyText>
              <TextLinkify size={match([4, 3])}>{body}</TextLinkify>
            </Modal.BodyText>
          </ScrollView>
          <Modal.Footer withoutTopBorder>
            <Button
              testID="account.delete.confirm"
              palette="caution"
              size={match(['medium', 'large'] as const)}
              width="100%"
              isLoading={isDeletingAccount}
              onPress={requestAccountDeletion}
            >
              {formatMessage({ id: 'accountDeleteConfirm', defaultMessage: 'Delete your data & account' })}
            </Button>
          </Modal.Footer>
        </>
      )}
    </Modal>
  );
}

/** The text about the consequences: the brand's own, or else ours. */
function useAccountDeletionContentfulData() {
  const { formatMessage } = useIntl();
  const { data, fetching } = useContentfulContentTypeEntry<{ step2: string }>({
    contentType: 'accountAccountDeletion',
    include: 2,
  });
  const text = {
    id: 'accountDeleteBody',
    defaultMessage:
      'Click “Delete your data & account” in order to submit your request. A confirmation email will be sent to you after submitting your request. You must select "Confirm Email" to continue your account deletion. You will generally hear back from us about your request within 45 days, but in some cases it may take up to 90 days, in which case we will notify you prior to 45 days that an extension is required. Please also note that if you request that Ostrel delete your data, Ostrel will need to delete your Ostrel account entirely and that we will be unable to provide any online or digital services to you or support for past products or services that you have purchased. If you have any other questions about the rights to your Ostrel data, please email us at {email} or visit our privacy policy at {policy}.',
  };
  // The || also takes our text when step2 is empty, or when the fetch ended without an entry. The
  // defaultMessage needs both values, {email} and {policy}.
  return {
    isLoadingContentfulData: fetching,
    body: data?.fields.step2 || formatMessage(text, { email: getPrivacyEmail(), policy: organizationPages.privacy }),
  };
}

/**
 * Undefined means that the question itself failed, which must not pass for a "no". An answer
 * without a customer, or without the field, counts as false.
 */
async function checkIfRequested(client: Client): Promise<boolean | undefined> {
  const { data, error } = await askAnew<AccountDeletionProgressQuery>(client, AccountDeletionProgressDocument);
  return error ? undefined : (data?.currentCustomer?.deletionInProgress ?? false);
}

/**
 * The keys match the outcomes of sendOnce other than 'done', so failures[outcome] finds the text
 * directly. A new outcome needs an entry here.
 */
const failures = {
  refused: { id: 'accountDeleteError', defaultMessage: 'Something went wrong with deleting your account.' },
  unknown: {
    id: 'account.deletionOutcomeUnknown',
    defaultMessage: 'We have not heard back about your request. Please try again in a moment.',
  },
} as const;

function useAccountDeletion({ onClose, onSuccess }: Omit<RequestAccountDeletionModalProps, 'visible'>) {
  const { formatMessage } = useIntl();
  const { track } = useTelemetry();
  const { push, remove } = useNoticeBannersStackContext();
  const client = useClient();
  const [isDeletingAccount, setIsDeletingAccount] = useState(false);

  async function requestAccountDeletion(): Promise<void> {
    track('account.profile_request_deletion_confirmed');
    // Without this, an old notice about a failure would appear again under the one about success.
    remove(FAILURE_ID);
    setIsDeletingAccount(true);
    // The boolean is what checkIfRequested finds when the answer got lost. True means that the
    // request has arrived, so the outcome is 'done'; false leaves it 'unknown'.
    const { outcome } = await sendOnce<RequestAccountDeletionMutation, boolean>(
      client,
      RequestAccountDeletionDocument,
      {},
      {
        // An answer without an error can still be a refusal, so the type of the result decides.
        checkAnswer: (data) => data.requestAccountDeletion?.__typename === 'RequestAccountDeletionSuccess',
        doubt: { ask: () => checkIfRequested(client), hasHappened: (isRequested) => isRequested },
      },
    );
    setIsDeletingAccount(false);
    // Returns without onClose, so the customer can press the button in the open dialog again.
    if (outcome !== 'done') {
      const text = formatMessage(failures[outcome]);
      push({ id: FAILURE_ID, text, palette: 'caution' });
      return;
    }
    const text = formatMessage({
      id: 'accountDeleteSuccess',
      defaultMessage: 'You have successfully requested to delete your account.',
    });
    // These steps also run when the customer has left the page during the request. An accepted
    // deletion must still end in the sign-out.
    push({ text, palette: 'success' });
    onClose();
    onSuccess();
  }

  return { isDeletingAccount, requestAccountDeletion };
}

const styles = StyleSheet.create({
  place: { alignItems: 'center', paddingVertical: theme.spacing[10] },
  text: { flexShrink: 1, paddingTop: theme.spacing[4] },
});
