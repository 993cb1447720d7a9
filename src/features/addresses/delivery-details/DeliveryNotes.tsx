import { StyleSheet, View } from 'react-native';

import { TextField, type TextFieldProps } from '@/plinth/fields';
import { BodyText } from '@/plinth/text';
import { theme } from '@/plinth/theme';

export const LONGEST_NOTES = 128;

type Props = Pick<TextFieldProps, 'ref' | 'testID' | 'placeholder' | 'accessibilityLabel' | 'accessibilityHint'> & {
  /** Stands above the field. */
  label: string;
  value: string;
  onChangeText: (text: string) => void;
};

/** What the courier should know, with a count of its characters. */
export function DeliveryNotes({ label, value, ...props }: Props) {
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
