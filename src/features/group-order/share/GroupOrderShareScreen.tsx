/*
 * Turns the join code of the route into a link and offers it for copying, by email, by text
 * message or through the device's share sheet. One URL object feeds all of these, so they lead to
 * the same order. The handlers live here and the drawing in GroupOrderShare, whose link row uses
 * the result of copying to decide whether to confirm it.
 */
import { useLocalSearchParams, useRouter } from 'expo-router';
import { useIntl } from 'react-intl';
import { StyleSheet } from 'react-native';

import { copyText } from '@/device/copyText';
import { triggerHapticNotificationFeedback } from '@/device/haptics/triggerHapticNotificationFeedback';
import { getWebsiteUrl } from '@/device/links/getWebsiteUrl';
import { openNativeShare } from '@/device/links/openNativeShare';
import { tryToOpenUrl } from '@/device/links/tryToOpenUrl';
import { useNavigateBack } from '@/domain/navigation/navigationReset';
import { useTelemetry } from '@/domain/telemetry/telemetry';
import { useNoticeBannersStackContext } from '@/plinth/notices';
import { theme } from '@/plinth/theme';
import { NotFoundView } from '@/ui/not-found/NotFoundView';

import {
  GROUP_ORDER_FADE_HEIGHT,
  GroupOrderModal,
  GroupOrderModalCloseButton,
  GroupOrderModalContent,
  GroupOrderModalContentBlock,
  GroupOrderModalFooter,
  GroupOrderModalScrollView,
} from '../kit/GroupOrderModal';
import { GroupOrderShare } from './GroupOrderShare';

const messages = {
  close: { id: 'group-ordering.share.close', defaultMessage: 'Close' },
  message: { id: 'group-ordering.share.message', defaultMessage: 'Join my Ostrel group order: {share_url}' },
  subject: { id: 'group-ordering.share.subject', defaultMessage: 'Join my Ostrel group order' },
  copied: { id: 'group-ordering.share.copied', defaultMessage: 'Group order link copied' },
} as const;

/** The screen that gives the host the link with which others join the order. */
export function GroupOrderShareScreen() {
  // A missing or empty code shows the not-found view. The check sits in a component of its own so
  // that the content below can count on a real code and call its hooks unconditionally.
  const { joinCode } = useLocalSearchParams<{ joinCode?: string }>();
  return joinCode ? <GroupOrderShareScreenContent joinCode={joinCode} /> : <NotFoundView />;
}

function GroupOrderShareScreenContent({ joinCode }: { joinCode: string }) {
  const { formatMessage } = useIntl();
  const router = useRouter();
  const close = useNavigateBack();
  const { track } = useTelemetry();
  const { push } = useNoticeBannersStackContext();

  // Encoding keeps the code within one path segment: 'a/b' becomes '/g/a%2Fb' rather than two
  // segments.
  const link = getWebsiteUrl(`/g/${encodeURIComponent(joinCode)}`);
  const message = formatMessage(messages.message, { share_url: link.href });
  // Encoded as a whole, so that spaces, '&' or '#' in the translated text or the link can't cut
  // the body short in the mailto and sms addresses.
  const body = encodeURIComponent(message);

  // Copying comes first, since a failure must leave no event, no haptic feedback and no notice.
  // The check mark waits for the returned true, and so for the haptic feedback as well.
  const copy = async () => {
    if (!(await copyText(link.href))) return false;
    track('group_ordering.share.copy_link_tapped');
    await triggerHapticNotificationFeedback();
    const text = formatMessage(messages.copied);
    push({ id: 'go-share-success-banner', palette: 'success', autoHideTimeout: 1800, text }, true);
    return true;
  };
  // The address names no recipient; the host picks one in the mail app.
  const sendEmail = () => {
    track('group_ordering.share.email_tapped');
    tryToOpenUrl(`mailto:?subject=${encodeURIComponent(formatMessage(messages.subject))}&body=${body}`);
  };
  const sendMessage = () => {
    track('group_ordering.share.message_tapped');
    tryToOpenUrl(`sms:?body=${body}`);
  };
  // The share sheet gets the plain message, not the encoded body, because it is no part of a URL
  // here.
  const shareElsewhere = () => {
    track('group_ordering.share.more_tapped');
    openNativeShare({ url: link.href, message });
  };
  // The row shows host, path and query without the scheme, while copying uses the full href. Done
  // replaces this screen with the bag, so going back from there doesn't return here.
  return (
    <GroupOrderModal onClose={close}>
      <GroupOrderModalContent>
        <GroupOrderModalScrollView showsVerticalScrollIndicator={false} bounces={false}>
          <GroupOrderModalContentBlock style={styles.page}>
            <GroupOrderModalCloseButton
              withBottomMargin
              accessibilityLabel={formatMessage(messages.close)}
              onPress={close}
            />
            <GroupOrderShare.Header />
            <GroupOrderShare.LinkRow joinLink={link.host + link.pathname + link.search} onCopyLink={copy} />
            <GroupOrderShare.ShareActions
              onShareEmail={sendEmail}
              onShareMessage={sendMessage}
              onShareMore={shareElsewhere}
            />
          </GroupOrderModalContentBlock>
        </GroupOrderModalScrollView>
        <GroupOrderModalFooter>
          <GroupOrderShare.DoneButton onPress={() => router.replace('/bag')} />
        </GroupOrderModalFooter>
      </GroupOrderModalContent>
    </GroupOrderModal>
  );
}

/**
 * The bottom padding matches the height of the modal's fade, so the end of the content has that
 * much room below it.
 */
const styles = StyleSheet.create({
  page: { paddingTop: theme.spacing[4], paddingBottom: GROUP_ORDER_FADE_HEIGHT },
});
