import { useEffect, useState } from 'react';
import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';

import { notificationTaps } from '@/device/notificationTaps';
import { Button } from '@/plinth/buttons';
import { findTopRegion } from '@/plinth/focus/openRegions';
import { IconLink } from '@/plinth/icons';
import { Modal } from '@/plinth/modals';
import { BodyText, TitleText } from '@/plinth/text';
import { theme } from '@/plinth/theme';

import { type InAppMessage, reportInAppMessage } from './inAppMessages';

const messages = {
  close: { id: 'messaging.close', defaultMessage: 'Close message' },
  open: { id: 'messaging.open', defaultMessage: 'Open' },
} as const;

const LOOK_INTERVAL_MS = 500;

/** Whether the guest types, or waits for something such as a payment. */
function checkIfAtWork(): boolean {
  // A phone has no document, and gets only the sandbox's messages here.
  const { document } = globalThis;
  const isTyping = document?.activeElement?.matches('input, textarea, select, iframe');
  return isTyping || Boolean(document?.querySelector('[aria-busy=true]:not([inert] *)'));
}

interface InAppMessageDialogProps {
  message: InAppMessage;
  onClosed: () => void;
}

/** A message from the brand, with a button that opens its link. It waits for a moment in which it disturbs nobody. */
export function InAppMessageDialog({ message, onClosed }: InAppMessageDialogProps) {
  const { formatMessage } = useIntl();
  const [isOpen, setIsOpen] = useState(false);
  const { title, body, button, url } = message;
  const close = () => setIsOpen(false);

  useEffect(() => {
    let isTold = false;
    let wasFree = false;
    const timer = setInterval(() => {
      const isAtWork = checkIfAtWork();
      if (!isAtWork && !isTold) {
        isTold = true;
        // Some dialogs make room for the message.
        reportInAppMessage(message);
      }
      const isFree = !isAtWork && !findTopRegion();
      // One look isn't enough: one dialog may follow another, as after an order.
      if (isFree && wasFree) {
        clearInterval(timer);
        setIsOpen(true);
      }
      wasFree = isFree;
    }, LOOK_INTERVAL_MS);
    return () => clearInterval(timer);
  }, [message]);

  const followLink = () => {
    close();
    message.onFollowed?.();
    // The app opens the links of all messages in one place, which listens to these reports.
    notificationTaps.report({ id: 'in-app-message', data: { uri: url } });
  };
  return (
    <Modal
      visible={isOpen}
      fitHeight
      accessibilityLabel={title}
      backdropAccessibilityLabel={formatMessage(messages.close)}
      onRequestClose={close}
      onShown={message.onShown}
      onDismissed={onClosed}
    >
      <View style={styles.content}>
        <IconLink
          name="IconClose"
          palette="muted"
          width={theme.spacing[10]}
          height={theme.spacing[10]}
          accessibilityLabel={formatMessage(messages.close)}
          onPress={close}
          style={styles.close}
        />
        <TitleText sizeMatch={['32']} role="heading" aria-level={2}>
          {title}
        </TitleText>
        {body && <BodyText sizeMatch={['16']}>{body}</BodyText>}
        {url && (
          <Button size="large-wide" width="100%" onPress={followLink} style={styles.button}>
            {button ?? formatMessage(messages.open)}
          </Button>
        )}
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  content: { gap: theme.spacing[3], padding: theme.spacing[6] },
  close: { alignSelf: 'flex-end' },
  button: { marginTop: theme.spacing[4] },
});
