/*
 * Shows a warning chip that auto margins centre and that can shrink.
 */
import { WarningChip, type WarningChipProps } from '../WarningChip';

export function IngredientCardNoticeLabel(props: Omit<WarningChipProps, 'chipStyle'>) {
  return <WarningChip {...props} chipStyle={{ marginHorizontal: 'auto', flexShrink: 1 }} />;
}
