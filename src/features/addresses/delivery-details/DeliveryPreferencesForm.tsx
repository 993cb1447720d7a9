import { useState } from 'react';
import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';

import type { DeliveryPreferences } from '@/domain/bag/preparedCart';
import { DeliveryPreferenceType } from '@/order-api/schemaTypes.generated';
import { Button, ButtonGroup } from '@/plinth/buttons';
import { TextField } from '@/plinth/fields';
import { IconLink } from '@/plinth/icons';
import { BodyText, DisplayText } from '@/plinth/text';
import { theme, useResponsive } from '@/plinth/theme';

const messages = {
  title: { id: 'deliveryPreferencesTitle', defaultMessage: 'Edit delivery details' },
  close: { id: 'deliveryPreferencesClose', defaultMessage: 'Close' },
  dropoff: { id: 'deliveryPreferencesDropoffLabel', defaultMessage: 'Drop-Off' },
  notes: { id: 'deliveryPreferencesNoteLabel', defaultMessage: 'Delivery notes' },
  notesPlaceholder: {
    id: 'deliveryPreferencesNotePlaceholder',
    defaultMessage: 'Courier notes, e.g. security code, building details...',
  },
  notesHint: { id: 'deliveryPreferencesNoteHint', defaultMessage: 'Add a note for the courier' },
  save: { id: 'deliveryPreferencesSave', defaultMessage: 'Save' },
  saveA11y: { id: 'deliveryPreferencesSaveA11y', defaultMessage: 'Save Delivery Preferences' },
} as const;

const dropoffTypes = [
  {
    value: DeliveryPreferenceType.LeaveAtDoor,
    label: { id: 'addressesDeliveryPreferenceLeaveAtDoor', defaultMessage: 'Leave at door' },
    spoken: { id: 'leaveAtDoorA11y', defaultMessage: 'Drop-off option, leave at door' },
  },
  {
    value: DeliveryPreferenceType.Door,
    label: { id: 'addressesDeliveryPreferenceMeetAtDoor', defaultMessage: 'Meet at door' },
    spoken: { id: 'meetAtDoorA11y', defaultMessage: 'Drop-off option, meet at door' },
  },
  {
    value: DeliveryPreferenceType.Curbside,
    label: { id: 'addressesDeliveryPreferenceMeetOutside', defaultMessage: 'Meet outside' },
    spoken: { id: 'meetOutsideA11y', defaultMessage: 'Drop-off option, meet outside' },
  },
] as const;

const MAX_NOTES_LENGTH = 128;

/** What the guest has chosen so far; without a type, nothing yet. */
export type ChosenDeliveryPreferences = Partial<Pick<DeliveryPreferences, 'type'>> & Pick<DeliveryPreferences, 'notes'>;

interface FormOptions {
  preferences?: Partial<DeliveryPreferences>;
  onSave: (preferences: ChosenDeliveryPreferences) => void;
}

/** Keeps what is chosen and typed, whatever becomes of the preferences that it began with. */
export function useDeliveryPreferencesForm({ preferences, onSave }: FormOptions) {
  const [localType, setLocalType] = useState(preferences?.type);
  const [localNotes, setLocalNotes] = useState(preferences?.notes ?? '');
  const submitForm = () => onSave({ type: localType, notes: localNotes });
  return { localType, localNotes, setLocalType, setLocalNotes, submitForm };
}

interface DeliveryPreferencesFormProps extends FormOptions {
  submitting: boolean;
  onClose: () => void;
}

/** How a courier hands an order over, with a header of its own. */
export function DeliveryPreferencesForm({ preferences, submitting, onClose, onSave }: DeliveryPreferencesFormProps) {
  const { match } = useResponsive();
  const form = useDeliveryPreferencesForm({ preferences, onSave });
  return (
    <View style={[styles.form, { padding: match([theme.spacing[4], theme.spacing[6]]) }]}>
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
export function DeliveryPreferencesFormFields({ isSubmitting, submitForm, ...values }: FieldsProps) {
  const { formatMessage } = useIntl();
  const saveLabel = formatMessage(messages.saveA11y);
  return (
    <>
      <DropoffTypeSelector {...values} />
      <NotesField {...values} />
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

function DropoffTypeSelector({ localType, setLocalType }: Pick<FieldsProps, 'localType' | 'setLocalType'>) {
  const { formatMessage } = useIntl();
  const { match } = useResponsive();
  return (
    <View style={styles.field}>
      <BodyText size={5}>{formatMessage(messages.dropoff)}</BodyText>
      <ButtonGroup
        value={localType}
        items={dropoffTypes.map(({ value, label, spoken }) => ({
          value,
          label: formatMessage(label),
          accessibilityLabel: formatMessage(spoken),
        }))}
        gap="2"
        itemsHorizontalPadding={match(['3', '4'])}
        onChange={setLocalType}
      />
    </View>
  );
}

function NotesField({ localNotes, setLocalNotes }: Pick<FieldsProps, 'localNotes' | 'setLocalNotes'>) {
  const { formatMessage } = useIntl();
  const hint = formatMessage(messages.notesHint);
  const isFull = localNotes.length === MAX_NOTES_LENGTH;
  return (
    <View style={styles.field}>
      <View style={styles.labels}>
        <BodyText size={5}>{formatMessage(messages.notes)}</BodyText>
        <BodyText size={5} style={isFull && styles.full}>
          {`${localNotes.length}/${MAX_NOTES_LENGTH}`}
        </BodyText>
      </View>
      <TextField
        multiline
        testID="delivery.preferences.notes"
        value={localNotes}
        maxLength={MAX_NOTES_LENGTH}
        placeholder={formatMessage(messages.notesPlaceholder)}
        accessibilityLabel={hint}
        accessibilityHint={hint}
        hideNoticeSpace
        onChangeText={setLocalNotes}
        style={styles.notes}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  form: { flexGrow: 1, gap: theme.spacing[6] },
  column: { gap: theme.spacing[6] },
  back: { alignSelf: 'flex-start' },
  row: { flexDirection: 'row-reverse', alignItems: 'center', justifyContent: 'space-between' },
  field: { gap: theme.spacing[2] },
  labels: { flexDirection: 'row', justifyContent: 'space-between' },
  full: { color: theme.colors.CAUTION },
  notes: { height: 80 },
});
