/*
 * A pen button that asks its parent to start editing a name.
 */
import { IconLink } from '../../icons/IconLink';
import { SIZES } from '../../theme/sizes';

export type LineItemEditableHeaderIconProps = {
  isDisabled?: boolean;
  isModifiable?: boolean;
  setEditing: () => void;
};

export function LineItemEditableHeaderIcon({
  isDisabled,
  isModifiable = false,
  setEditing,
}: LineItemEditableHeaderIconProps) {
  // Without `isModifiable` there is no button at all, while `isDisabled` keeps it visible but
  // disabled.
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
