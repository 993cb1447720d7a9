import type { ApiContext } from '../order-api/types.ts';
import { ingredientView } from './ingredientView.ts';
import type { ModifierGroup } from './menuTypes.ts';

export function modifierGroupView(group: ModifierGroup, restaurantId: string, context: ApiContext) {
  return {
    __typename: 'ModifierGroup',
    ...group,
    restaurantId,
    modifications: () =>
      group.modifications.map((choice) => ({
        __typename: 'IngredientModifier',
        ...choice,
        // Under this name the cart sends the choice back, whichever of its twins was tapped.
        ingredientId: choice.baseIngredientId,
        ingredient: ingredientView(choice, context),
      })),
  };
}
