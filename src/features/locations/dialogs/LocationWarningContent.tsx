/*
 * Lays out a location's warning with two answers: one closes, the other passes the location on.
 * The texts and the location come from the caller, and nothing is stored here. Confirming does not
 * call onClose, so closing afterwards is up to the caller.
 */
import { useIntl } from 'react-intl';
import { View } from 'react-native';

import { Button } from '@/plinth/buttons';
import { HStack } from '@/plinth/stacks';
import { theme, useResponsive } from '@/plinth/theme';
import { Modal } from '@/ui/modal/Modal';

/**
 * All three are required here although the props leave them optional: the defaults below turn a
 * missing one into a string, so the receiver never has to check for undefined.
 */
export interface ConfirmedLocation {
  restaurantId: string;
  restaurantSlug: string;
  restaurantName: string;
}

export interface LocationWarningContentProps extends Partial<ConfirmedLocation> {
  locationWarningTitle: string;
  locationWarningDescription: string;
  onClose: () => void;
  /**
   * Called only when there is a slug to confirm; without this handler, pressing the button has no
   * effect.
   */
  onConfirm?: (location: ConfirmedLocation) => void;
}

const messages = {
  change: { id: '5v0sc4', defaultMessage: 'Change location' },
  confirm: { id: 'ia+XzO', defaultMessage: 'Yes, I am' },
} as const;

/** What the customer should know of a location, in the words of its own record. */
export function LocationWarningContent({
  locationWarningTitle,
  locationWarningDescription,
  restaurantId = '',
  restaurantSlug = '',
  restaurantName = '',
  onClose,
  onConfirm,
}: LocationWarningContentProps) {
  const { formatMessage } = useIntl();
  const { match } = useResponsive();
  // The const assertion keeps the two sizes as literal types instead of widening them to string.
  const size = match(['medium', 'large'] as const);
  // Each answer is formatted once, since it serves as label, hint and visible text, which thus
  // stay the same.
  const change = formatMessage(messages.change);
  const confirm = formatMessage(messages.confirm);
  return (
    <View testID="location-warning-modal" style={{ paddingTop: match([theme.spacing[6], theme.spacing[8]]) }}>
      <Modal.Headline>{locationWarningTitle}</Modal.Headline>
      <Modal.BodyText>{locationWarningDescription}</Modal.BodyText>
      <Modal.Footer withoutTopBorder>
        <HStack role="none" itemsPerRow={2} gap={theme.spacing[4]}>
          <Button
            size={size}
            palette="secondary"
            accessibilityLabel={change}
            accessibilityHint={change}
            onPress={onClose}
          >
            {change}
          </Button>
          <Button
            size={size}
            accessibilityLabel={confirm}
            accessibilityHint={confirm}
            testID="location-warning-modal.confirm"
            onPress={() => restaurantSlug && onConfirm?.({ restaurantId, restaurantSlug, restaurantName })}
          >
            {confirm}
          </Button>
        </HStack>
      </Modal.Footer>
    </View>
  );
}
