import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';

import { DeliveryPreferenceType } from '@/order-api/schemaTypes.generated';
import { ButtonGroup } from '@/plinth/buttons';
import { TextField, type TextFieldProps } from '@/plinth/fields';
import { BodyText } from '@/plinth/text';
import { theme, useResponsive } from '@/plinth/theme';

interface DeliveryPreferenceProps {
  value?: DeliveryPreferenceType;
  onChange: (value: DeliveryPreferenceType) => void;
}

/** The field in which a guest chooses how the courier hands over an order. */
export function DeliveryPreference({ value, onChange }: DeliveryPreferenceProps) {
  const { formatMessage } = useIntl();
  const { match } = useResponsive();
  return (
    <View style={styles.group}>
      <BodyText sizeMatch={['12']}>{formatMessage({ id: 'addresses.dropOff', defaultMessage: 'Drop-Off' })}</BodyText>
      <ButtonGroup
        fluid
        // On phones, "Leave at door" needs the room.
        gap={match(['1', '3'])}
        value={value}
        items={useDeliveryPreferences()}
        itemsHorizontalPadding={match(['3', '4'])}
        onChange={onChange}
      />
    </View>
  );
}

/** Gives the buttons for the ways in which a courier can hand over an order. */
function useDeliveryPreferences() {
  const { formatMessage } = useIntl();
  return [
    {
      value: DeliveryPreferenceType.LeaveAtDoor,
      label: formatMessage({ id: 'addresses.leaveAtDoor', defaultMessage: 'Leave at door' }),
      accessibilityLabel: formatMessage({
        id: 'addresses.leaveAtDoorA11y',
        defaultMessage: 'Drop-off option, leave at door',
      }),
    },
    {
      value: DeliveryPreferenceType.Door,
      label: formatMessage({ id: 'addresses.meetAtDoor', defaultMessage: 'Meet at door' }),
      accessibilityLabel: formatMessage({
        id: 'addresses.meetAtDoorA11y',
        defaultMessage: 'Drop-off option, meet at door',
      }),
    },
    {
      value: DeliveryPreferenceType.Curbside,
      label: formatMessage({ id: 'addresses.meetOutside', defaultMessage: 'Meet outside' }),
      accessibilityLabel: formatMessage({
        id: 'addresses.meetOutsideA11y',
        defaultMessage: 'Drop-off option, meet outside',
      }),
    },
  ];
}

export const LONGEST_NOTES = 128;

type DeliveryNotesProps = Pick<
  TextFieldProps,
  'ref' | 'testID' | 'placeholder' | 'accessibilityLabel' | 'accessibilityHint'
> & {
  /** The text above the field. */
  label: string;
  value: string;
  onChangeText: (text: string) => void;
};

/** The field for notes to the courier, with a count of the characters. */
export function DeliveryNotes({ label, value, ...props }: DeliveryNotesProps) {
  const isFull = value.length === LONGEST_NOTES;
  return (
    <View style={styles.group}>
      <View style={styles.header}>
        <BodyText sizeMatch={['12']}>{label}</BodyText>
        <BodyText sizeMatch={['12']} style={isFull && styles.full}>{`${value.length}/${LONGEST_NOTES}`}</BodyText>
      </View>
      <TextField
        {...props}
        value={value}
        maxLength={LONGEST_NOTES}
        multiline
        returnKeyType="done"
        blurOnSubmit
        hideSubmitButton
        hideNoticeSpace
        style={styles.text}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  group: { gap: theme.spacing[2] },
  header: { flexDirection: 'row', justifyContent: 'space-between' },
  full: { color: theme.colors.CAUTION },
  text: { height: 80 },
});
