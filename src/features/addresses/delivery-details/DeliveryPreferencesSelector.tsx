import { useState } from 'react';
import { useIntl } from 'react-intl';

import type { DeliveryPreferences } from '@/domain/bag/preparedCart';
import { DeliveryPreferenceType } from '@/order-api/schemaTypes.generated';
import { ListActionPressable } from '@/plinth/lists';
import { BodyText } from '@/plinth/text';
import { useResponsive } from '@/plinth/theme';
import { Modal } from '@/ui/modal/Modal';

import { DeliveryPreferencesForm } from './DeliveryPreferencesForm';

const typeTexts = {
  [DeliveryPreferenceType.LeaveAtDoor]: { id: 'deliveryPreferencesLeaveAtDoor', defaultMessage: 'Leave at door' },
  [DeliveryPreferenceType.Door]: { id: 'deliveryPreferencesMeetAtDoor', defaultMessage: 'Meet at door' },
  [DeliveryPreferenceType.Curbside]: { id: 'deliveryPreferencesMeetOutside', defaultMessage: 'Meet outside' },
} as const;

/** Describes how the courier hands over an order. Without a choice, it is left at the door. */
export function usePreferencesText(type: DeliveryPreferenceType = DeliveryPreferenceType.LeaveAtDoor): string {
  return useIntl().formatMessage(typeTexts[type] ?? typeTexts[DeliveryPreferenceType.LeaveAtDoor]);
}

interface DeliveryPreferencesItemProps {
  preferences?: Partial<DeliveryPreferences>;
  onPress: () => void;
}

/** A row that shows the delivery preferences and leads to their form. */
export function DeliveryPreferencesItem({ preferences, onPress }: DeliveryPreferencesItemProps) {
  const { formatMessage } = useIntl();
  const { isXS } = useResponsive().currentBreakpoint;
  const typeText = usePreferencesText(preferences?.type);
  const label = formatMessage({ id: 'deliveryPreferencesTitle', defaultMessage: 'Edit delivery details' });
  return (
    <ListActionPressable
      testID="delivery.preferences.trigger"
      title={typeText.replace(/\b\w/g, (letter) => letter.toUpperCase())}
      iconName="IconBagStroke"
      withCaret={isXS}
      accessibilityLabel={label}
      accessibilityHint={label}
      onPress={() => onPress()}
    >
      <BodyText size={4}>
        {preferences?.notes ||
          formatMessage({ id: 'deliveryPreferencesNoteHint', defaultMessage: 'Add a note for the courier' })}
      </BodyText>
    </ListActionPressable>
  );
}

interface DeliveryPreferencesSelectorProps {
  preferences?: Partial<DeliveryPreferences>;
  /** The form closes when this turns false. */
  submitting: boolean;
  onSave: (preferences: DeliveryPreferences) => void;
}

export function DeliveryPreferencesSelector({ preferences, submitting, onSave }: DeliveryPreferencesSelectorProps) {
  const { formatMessage } = useIntl();
  const { match } = useResponsive();
  const [isOpen, setIsOpen] = useState(false);
  const [wasSubmitting, setWasSubmitting] = useState(submitting);
  if (submitting !== wasSubmitting) {
    setWasSubmitting(submitting);
    if (!submitting) setIsOpen(false);
  }

  const close = () => setIsOpen(false);
  return (
    <>
      <DeliveryPreferencesItem preferences={preferences} onPress={() => setIsOpen(true)} />
      <Modal
        visible={isOpen}
        animationType="fade"
        size={match(['full', 'small'])}
        accessibilityLabel={formatMessage({ id: 'addressesPreferencesA11y', defaultMessage: 'Delivery preferences' })}
        onRequestClose={close}
      >
        <DeliveryPreferencesForm preferences={preferences} submitting={submitting} onClose={close} onSave={onSave} />
      </Modal>
    </>
  );
}
