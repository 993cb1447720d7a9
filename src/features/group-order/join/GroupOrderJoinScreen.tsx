/*
 * Loads the preview of an invitation and shows a loading placeholder, an error page, the
 * invitation itself or a not-found page. The query lives in a child of the gate, so it starts only
 * when the gate renders that child. Flags derived from the query's result choose the view. The
 * not-found page replaces the whole dialog, while the other views share its frame and one close
 * action.
 */
import { useLocalSearchParams } from 'expo-router';
import type { ReactNode } from 'react';
import { useIntl } from 'react-intl';
import { StyleSheet } from 'react-native';

import { useNavigateBack } from '@/domain/navigation/navigationReset';
import { Button } from '@/plinth/buttons';
import { BodyText, DisplayText } from '@/plinth/text';
import { theme } from '@/plinth/theme';
import { NotFoundView } from '@/ui/not-found/NotFoundView';

import { GroupOrderGate } from '../kit/GroupOrderGate';
import {
  GROUP_ORDER_FADE_HEIGHT,
  GroupOrderLoading,
  GroupOrderModal,
  GroupOrderModalCloseButton,
  GroupOrderModalContent,
  GroupOrderModalContentBlock,
  GroupOrderModalFooter,
  GroupOrderModalScrollView,
} from '../kit/GroupOrderModal';
import { GroupOrderInvitation } from './GroupOrderInvitation';
import { useGroupOrderJoinPreviewQuery } from './GroupOrderJoin.generated';
import { checkIfPreviewError, getPreviewErrorMessage } from './joinPreview';

/**
 * `failed` is the fixed heading of the error page. `locked` and `unavailable` are reasons shown
 * under it when there is no message from the order API to use.
 */
const messages = {
  close: { id: 'group-ordering.join.close', defaultMessage: 'Close group order invitation' },
  wrongLink: {
    id: 'group-ordering.join.wrongLink',
    defaultMessage: 'Please ensure your group order link is valid and try again.',
  },
  failed: { id: 'group-ordering.join.failed', defaultMessage: 'Unable to join group order' },
  locked: { id: 'group-ordering.join.locked', defaultMessage: 'This group order is no longer accepting guests.' },
  unavailable: {
    id: 'group-ordering.join.unavailable',
    defaultMessage: 'This group order invitation is unavailable.',
  },
  goBack: { id: 'group-ordering.join.goBack', defaultMessage: 'Go back' },
} as const;

/** The screen that an invitation's link opens. */
export function GroupOrderJoinScreen() {
  const { joinCode } = useLocalSearchParams<{ joinCode: string }>();
  // The path brings a guest back to this invitation after signing in. Encoding keeps the code in
  // one path segment: "a/b" becomes "/g/a%2Fb".
  return (
    <GroupOrderGate redirectTo={`/g/${encodeURIComponent(joinCode)}`}>
      <GroupOrderJoinScreenReady joinCode={joinCode} />
    </GroupOrderGate>
  );
}

export function GroupOrderJoinScreenReady({ joinCode }: { joinCode: string }) {
  const { formatMessage } = useIntl();
  const close = useNavigateBack();
  // `network-only` skips the cached result, so an order that was locked since the last visit isn't
  // shown as open.
  const [{ data, error, fetching }] = useGroupOrderJoinPreviewQuery({
    variables: { joinCode },
    requestPolicy: 'network-only',
  });
  const preview = data?.multipartyOrderPreview;
  // A refetch that already has data doesn't count as loading, so the current view stays up.
  const isLoading = fetching && !data;
  // An error wins even if a preview came with it, because the invitation below also requires that
  // nothing was refused.
  const isRefused = Boolean(error) || checkIfPreviewError({ preview });
  const isFound = preview?.__typename === 'MultipartyOrderPreviewSuccess';
  // Reached when the answer has no preview or one of an unhandled type. `MultipartyOrderNotFound`
  // doesn't come here: it counts as a refusal and gets the error page.
  if (!isLoading && !isRefused && !isFound) {
    return <NotFoundView withoutFooter description={formatMessage(messages.wrongLink)} />;
  }

  // A query error comes first, then the API's own message, then the text for a locked order.
  // Because of `||`, an empty message also falls through; for an order that isn't locked the
  // result is then undefined and the page shows only its heading.
  const getReason = () => {
    if (error) return formatMessage(messages.unavailable);
    const isLocked = preview?.__typename === 'OrderLocked';
    return getPreviewErrorMessage({ preview }) || (isLocked ? formatMessage(messages.locked) : undefined);
  };
  const closeButton = <GroupOrderModalCloseButton accessibilityLabel={formatMessage(messages.close)} onPress={close} />;
  // Exactly one of the three blocks renders, since the remaining case has returned above.
  return (
    <GroupOrderModal onClose={close}>
      {isLoading && <GroupOrderLoading />}
      {!isLoading && isRefused && (
        <GroupOrderJoinError reason={getReason()} closeButton={closeButton} onClose={close} />
      )}
      {!isRefused && isFound && <GroupOrderInvitation {...{ joinCode, preview, closeButton }} />}
    </GroupOrderModal>
  );
}

interface GroupOrderJoinErrorProps {
  reason?: string;
  closeButton: ReactNode;
  onClose: () => void;
}

function GroupOrderJoinError({ reason, closeButton, onClose }: GroupOrderJoinErrorProps) {
  const { formatMessage } = useIntl();
  return (
    <GroupOrderModalContent>
      <GroupOrderModalScrollView contentContainerStyle={styles.page}>
        <GroupOrderModalContentBlock>{closeButton}</GroupOrderModalContentBlock>
        <GroupOrderModalContentBlock style={styles.error}>
          <NotFoundView.Image />
          <DisplayText sizeMatch={['24', '32']} role="heading" aria-level={1} style={styles.centred}>
            {formatMessage(messages.failed)}
          </DisplayText>
          {reason && (
            <BodyText sizeMatch={['16']} style={styles.centred}>
              {reason}
            </BodyText>
          )}
        </GroupOrderModalContentBlock>
      </GroupOrderModalScrollView>
      <GroupOrderModalFooter>
        <Button size="large-wide" width="100%" onPress={onClose}>
          {formatMessage(messages.goBack)}
        </Button>
      </GroupOrderModalFooter>
    </GroupOrderModalContent>
  );
}

/**
 * Both styles grow, so a short message sits in the middle of a tall page, and a long one can still
 * scroll.
 */
const styles = StyleSheet.create({
  page: { flexGrow: 1, paddingTop: theme.spacing[4], paddingBottom: GROUP_ORDER_FADE_HEIGHT },
  error: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: theme.spacing[4] },
  centred: { textAlign: 'center' },
});
