export type { PortionOption } from './card/IngredientCardPortionOption';
export { IngredientCardV2 } from './card/IngredientCardV2';
export { ActiveIngredient } from './chip/ActiveIngredient';
export { useActiveIngredientFloatingStepper } from './chip/useActiveIngredientFloatingStepper';
export { IngredientListItem } from './list-item/IngredientListItem';
export { WarningChip, type WarningChipProps } from './WarningChip';
