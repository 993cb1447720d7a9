import { useIsFocused } from 'expo-router';
import { type PropsWithChildren, useState } from 'react';
import { useIntl } from 'react-intl';

import { Button } from '@/plinth/buttons';
import { Modal, ModalDialogue } from '@/plinth/modals';
import { HStack } from '@/plinth/stacks';
import { theme } from '@/plinth/theme';

import { LocationResultCardDetailsModal } from './LocationDetails';
import { type CardDialog, CardDialogContext, getCardActivity, type InteractedLocation } from './LocationResultsCard';

/** Holds the dialogs of all cards: a turned phone has another list with other cards, and keeps what is open. */
export function LocationCardDialogs({ children, ...interactedLocation }: PropsWithChildren<InteractedLocation>) {
  const [dialog, setDialog] = useState<CardDialog>();
  const [isOpen, setIsOpen] = useState(false);
  const open = (next: CardDialog) => {
    setDialog(next);
    setIsOpen(true);
  };
  const close = () => setIsOpen(false);
  return (
    <CardDialogContext value={open}>
      {children}
      {dialog?.kind === 'details' && (
        <LocationResultCardDetailsModal
          {...getCardActivity(dialog.location, interactedLocation)}
          visible={isOpen}
          location={dialog.location}
          onRequestClose={close}
          onOrderNowBtnPress={dialog.onOrder}
        />
      )}
      {dialog?.kind === 'distance' && (
        <LocationResultCardDistanceModal
          isVisible={isOpen}
          // Some delivery addresses have no name.
          location={dialog.location.name || dialog.location.address}
          onRequestClose={close}
          onContinue={dialog.onContinue}
        />
      )}
    </CardDialogContext>
  );
}

const messages = {
  farLabel: { id: '+bz24l', defaultMessage: '"Far away location" modal' },
  farHeadline: { id: 'eiWMHF', defaultMessage: 'Heads up - it appears you are far away from {location}' },
  goBack: { id: 'bNwFXf', defaultMessage: 'Go Back' },
  continue: { id: 'fUFAss', defaultMessage: 'Continue' },
} as const;

interface LocationResultCardDistanceModalProps {
  isVisible: boolean;
  /** The name of the location. */
  location: string;
  onRequestClose: () => void;
  onContinue: () => void;
}

/** Asks for confirmation before it opens the menu of a restaurant that is far away. */
export function LocationResultCardDistanceModal({
  isVisible,
  location,
  onRequestClose,
  onContinue,
}: LocationResultCardDistanceModalProps) {
  const { formatMessage } = useIntl();
  const isFocused = useIsFocused();
  return (
    <ModalDialogue
      visible={isVisible && isFocused}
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
