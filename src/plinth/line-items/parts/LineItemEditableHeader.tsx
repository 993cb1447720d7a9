import { StyleSheet, View } from 'react-native';

import { BodyText } from '../../text/BodyText';
import { LineItemEditableHeaderIcon } from './LineItemEditableHeaderIcon';
import { LineItemNameField, type LineItemNameFieldProps } from './LineItemNameField';

export type LineItemEditableHeaderProps = LineItemNameFieldProps & { isEditing?: boolean };

function EditableHeader({ isEditing = false, ...props }: LineItemEditableHeaderProps) {
  if (isEditing) return <LineItemNameField {...props} />;
  return (
    <View style={styles.row}>
      <BodyText sizeMatch={['18']} numberOfLines={2}>
        {props.productName}
      </BodyText>
    </View>
  );
}

/** The name of a dish that a guest may rename. The screen holds whether they do; `Icon` starts it. */
export const LineItemEditableHeader = Object.assign(EditableHeader, { Icon: LineItemEditableHeaderIcon });

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', minHeight: 35 },
});
