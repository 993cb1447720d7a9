import { useState } from 'react';
import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import type { DeliveryPreferences } from '@/domain/bag/preparedCart';
import { DeliveryPreferenceType } from '@/order-api/schemaTypes.generated';
import { Button } from '@/plinth/buttons';
import { IconLink } from '@/plinth/icons';
import { DisplayText } from '@/plinth/text';
import { theme, useResponsive } from '@/plinth/theme';

import { DeliveryNotes, DeliveryPreference } from './deliveryFields';

const messages = {
  title: { id: 'deliveryPreferencesTitle', defaultMessage: 'Edit delivery details' },
  close: { id: 'deliveryPreferencesClose', defaultMessage: 'Close' },
  notes: { id: 'deliveryPreferencesNoteLabel', defaultMessage: 'Delivery notes' },
  notesPlaceholder: {
    id: 'deliveryPreferencesNotePlaceholder',
    defaultMessage: 'Courier notes, e.g. security code, building details...',
  },
  notesHint: { id: 'deliveryPreferencesNoteHint', defaultMessage: 'Add a note for the courier' },
  save: { id: 'deliveryPreferencesSave', defaultMessage: 'Save' },
  saveA11y: { id: 'deliveryPreferencesSaveA11y', defaultMessage: 'Save Delivery Preferences' },
} as const;

interface FormOptions {
  preferences?: Partial<DeliveryPreferences>;
  onSave: (preferences: DeliveryPreferences) => void;
}

/** The form's state. It keeps the guest's input even when `preferences` changes later. */
export function useDeliveryPreferencesForm({ preferences, onSave }: FormOptions) {
  const [localType, setLocalType] = useState(preferences?.type);
  const [localNotes, setLocalNotes] = useState(preferences?.notes ?? '');
  // A guest who hasn't chosen is told that the order is left at the door. So that is what gets saved.
  const submitForm = () => onSave({ type: localType ?? DeliveryPreferenceType.LeaveAtDoor, notes: localNotes });
  return { localType, localNotes, setLocalType, setLocalNotes, submitForm };
}

interface DeliveryPreferencesFormProps extends FormOptions {
  submitting: boolean;
  onClose: () => void;
}

/** The form for how a courier hands over an order, with its own header. */
export function DeliveryPreferencesForm({ preferences, submitting, onClose, onSave }: DeliveryPreferencesFormProps) {
  const { match } = useResponsive();
  const { top } = useSafeAreaInsets();
  const form = useDeliveryPreferencesForm({ preferences, onSave });
  const padding = match([theme.spacing[4], theme.spacing[6]]);
  return (
    // On phones it reaches up to the status bar.
    <View style={[styles.form, { padding, paddingTop: padding + match([top, 0]) }]}>
      <DeliveryPreferencesFormHeader onClose={onClose} />
      <DeliveryPreferencesFormFields {...form} isSubmitting={submitting} />
    </View>
  );
}

function DeliveryPreferencesFormHeader({ onClose }: { onClose: () => void }) {
  const { formatMessage } = useIntl();
  const { isXS } = useResponsive().currentBreakpoint;
  const close = formatMessage(messages.close);
  return (
    <View style={isXS ? styles.column : styles.row}>
      <IconLink
        name={isXS ? 'IconArrowLeft' : 'IconClose'}
        iconSize={24}
        testID="delivery.preferences.close-button"
        accessibilityLabel={close}
        accessibilityHint={close}
        onPress={() => onClose()}
        style={isXS && styles.back}
      />
      <DeliveryPreferencesTitle />
    </View>
  );
}

export function DeliveryPreferencesTitle() {
  return (
    <DisplayText size={3} role="heading" aria-level={2}>
      {useIntl().formatMessage(messages.title)}
    </DisplayText>
  );
}

type FieldsProps = ReturnType<typeof useDeliveryPreferencesForm> & { isSubmitting: boolean };

/** The form without a header, for pages that have their own. */
export function DeliveryPreferencesFormFields({ isSubmitting, submitForm, ...form }: FieldsProps) {
  const { formatMessage } = useIntl();
  const saveLabel = formatMessage(messages.saveA11y);
  const notesHint = formatMessage(messages.notesHint);
  return (
    <>
      <DeliveryPreference value={form.localType} onChange={form.setLocalType} />
      <DeliveryNotes
        testID="delivery.preferences.notes"
        label={formatMessage(messages.notes)}
        placeholder={formatMessage(messages.notesPlaceholder)}
        accessibilityLabel={notesHint}
        accessibilityHint={notesHint}
        value={form.localNotes}
        onChangeText={form.setLocalNotes}
      />
      <Button
        size="large"
        width="100%"
        testID="delivery.preferences.save-button"
        isLoading={isSubmitting}
        accessibilityLabel={saveLabel}
        accessibilityHint={saveLabel}
        onPress={submitForm}
      >
        {formatMessage(messages.save)}
      </Button>
    </>
  );
}

const styles = StyleSheet.create({
  form: { flexGrow: 1, gap: theme.spacing[6] },
  column: { gap: theme.spacing[6] },
  back: { alignSelf: 'flex-start' },
  row: { flexDirection: 'row-reverse', alignItems: 'center', justifyContent: 'space-between' },
});
