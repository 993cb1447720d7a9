/*
 * Shows the no-store message as a modal with the address and two buttons in its footer. It keeps
 * no open or closed state: it is visible for as long as it is mounted, so a callback must change
 * what the parent renders to make it go away.
 */
import { useIntl } from 'react-intl';

import { Button } from '@/plinth/buttons';
import { Modal } from '@/plinth/modals';
import { HStack } from '@/plinth/stacks';
import { theme } from '@/plinth/theme';

import { messages } from './messages';
import type { NoStoreProps } from './NoStoreProps';

/** Only its two buttons lead on: without another address there is nothing to go back to. */
export function LocationSearchDeliveryResultWithoutNearbyStoreXS({
  address,
  onStartOver,
  onOrderPickup,
}: NoStoreProps) {
  const { formatMessage } = useIntl();
  // Formatted once because it is both the headline and the accessibility label.
  const headline = formatMessage(messages.noStoreHeadline);
  return (
    <Modal visible animationType="fade" accessibilityLabel={headline}>
      <Modal.Headline style={{ marginTop: theme.spacing[6] }}>{headline}</Modal.Headline>
      <Modal.BodyText>{address}</Modal.BodyText>
      <Modal.Footer withoutTopBorder>
        <HStack role="none" itemsPerRow={2} gap={theme.spacing[4]}>
          <Button size="large" palette="secondary" onPress={onStartOver}>
            {formatMessage(messages.noStoreClose)}
          </Button>
          <Button size="large" onPress={onOrderPickup}>
            {formatMessage(messages.noStorePickup)}
          </Button>
        </HStack>
      </Modal.Footer>
    </Modal>
  );
}
