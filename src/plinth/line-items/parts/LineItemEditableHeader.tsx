import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { TextField } from '../../fields/TextField';
import { useReturnedFocus } from '../../focus/useReturnedFocus';
import { IconLink } from '../../icons/IconLink';
import { BodyText } from '../../text/texts';
import { SIZES } from '../../theme/sizes';
import { BODY } from '../../theme/typeScales';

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

type LineItemEditableHeaderIconProps = {
  isDisabled?: boolean;
  isModifiable?: boolean;
  setEditing: () => void;
};

export function LineItemEditableHeaderIcon({
  isDisabled,
  isModifiable = false,
  setEditing,
}: LineItemEditableHeaderIconProps) {
  if (!isModifiable) return null;
  return (
    <IconLink
      name="IconEdit2"
      width={SIZES[5]}
      height={SIZES[5]}
      iconSize={SIZES[5]}
      disabled={isDisabled}
      accessibilityLabel="Edit name"
      onPress={setEditing}
    />
  );
}

type LineItemNameFieldProps = {
  productName: string;
  isDisabled?: boolean;
  unsetEditing: () => void;
  onNameChange: (name: string) => void;
};

/** The field for a new name. It starts with the current one. Clearing it cancels the change. */
function LineItemNameField({ productName, isDisabled, unsetEditing, onNameChange }: LineItemNameFieldProps) {
  const [name, setName] = useState(productName);
  const region = useReturnedFocus();
  return (
    <View ref={region}>
      <TextField
        autoFocus
        // With a blur, the field would lose the focus before it closes, and couldn't return it.
        blurOnSubmit={false}
        hideNoticeSpace
        accessibilityLabel="Name"
        clearButtonType="icon"
        submitButtonIcon="IconCheck"
        value={name}
        disabled={isDisabled}
        onChangeText={setName}
        onClear={() => {
          setName(productName);
          unsetEditing();
        }}
        onSubmit={(newName) => {
          onNameChange(newName);
          unsetEditing();
        }}
        style={BODY[18]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', minHeight: 35 },
});
