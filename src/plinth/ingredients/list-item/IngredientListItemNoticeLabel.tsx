/*
 * A warning chip with a fixed bottom margin that callers can't change.
 */
import { WarningChip, type WarningChipProps } from '../WarningChip';

export function IngredientListItemNoticeLabel(props: Omit<WarningChipProps, 'chipStyle'>) {
  return <WarningChip {...props} chipStyle={{ marginBottom: 2 }} />;
}
