/*
 * Lets a caller that holds whole modifications use a chip that wants separate ingredient fields.
 * It unpacks the ingredient and quantity on the way in, and on the way out each handler gets the
 * same modification object back.
 */
import type { ComponentProps } from 'react';

import type { CustomizationModification } from '@/domain/customization/rules/modifications';

import { CustomizationSelectedIngredientV2 } from '../selection/SelectedIngredient';

type ChipProps = ComponentProps<typeof CustomizationSelectedIngredientV2>;
type Handler = 'onIncreaseQuantity' | 'onDecreaseQuantity' | 'onRemove';

/**
 * The picked props pass through to the chip unchanged. The three handlers are declared anew,
 * because here they take a modification.
 */
type Props = Pick<
  ChipProps,
  'isActive' | 'isDisabled' | 'restrictionNotice' | 'dietaryRestrictions' | 'setActiveId'
> & { ingredientModification: CustomizationModification } & Record<
    Handler,
    (modification: CustomizationModification) => void
  >;

/** Takes the whole modification, for callers that don't work with ingredient ids. */
export function CustomizationSelectedIngredient({
  ingredientModification: modification,
  onIncreaseQuantity,
  onDecreaseQuantity,
  onRemove,
  ...chip
}: Props) {
  const { ingredient, quantity } = modification;
  // The spread comes first, so the values read from the modification take precedence over it.
  return (
    <CustomizationSelectedIngredientV2
      {...chip}
      ingredientId={ingredient.id}
      ingredientName={ingredient.name}
      pictureUrl={ingredient.asset.url}
      quantity={quantity}
      isSplitPortion={false}
      isHalfPortion={false}
      onIncreaseQuantity={() => onIncreaseQuantity(modification)}
      onDecreaseQuantity={() => onDecreaseQuantity(modification)}
      onRemove={() => onRemove(modification)}
    />
  );
}
