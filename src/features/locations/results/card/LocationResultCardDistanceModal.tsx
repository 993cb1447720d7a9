/*
 * Shows a question with two buttons of equal share in a footer, and keeps no state: the parent
 * sets isVisible and has to clear it in onRequestClose. Going back only closes, while continuing
 * runs the action and closes too.
 */
import { useIntl } from 'react-intl';

import { Button } from '@/plinth/buttons';
import { Modal, ModalDialogue } from '@/plinth/modals';
import { HStack } from '@/plinth/stacks';
import { theme } from '@/plinth/theme';

import { messages } from './messages';

interface LocationResultCardDistanceModalProps {
  isVisible: boolean;
  /** What the place is called. */
  location: string;
  /**
   * Called for going back, for the dialogue's own request to close, and after onContinue.
   */
  onRequestClose: () => void;
  onContinue: () => void;
}

/** Asks before a menu opens whose restaurant the customer would hardly go to. */
export function LocationResultCardDistanceModal({
  isVisible,
  location,
  onRequestClose,
  onContinue,
}: LocationResultCardDistanceModalProps) {
  const { formatMessage } = useIntl();
  return (
    <ModalDialogue
      visible={isVisible}
      size="medium"
      withCloseBtn={false}
      accessibilityLabel={formatMessage(messages.farLabel)}
      headline={formatMessage(messages.farHeadline, { location })}
      onRequestClose={onRequestClose}
    >
      <Modal.Footer withoutTopBorder>
        <HStack role="none" itemsPerRow={2} gap={theme.spacing[4]}>
          <Button size="large" palette="secondary" onPress={onRequestClose}>
            {formatMessage(messages.goBack)}
          </Button>
          <Button
            size="large"
            onPress={() => {
              // The action comes before the closing, so it starts while the parent still has the
              // dialogue open.
              onContinue();
              onRequestClose();
            }}
          >
            {formatMessage(messages.continue)}
          </Button>
        </HStack>
      </Modal.Footer>
    </ModalDialogue>
  );
}
