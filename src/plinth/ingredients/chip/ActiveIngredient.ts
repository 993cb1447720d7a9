import { ActiveIngredientContainer } from './ActiveIngredientContainer';
import { ActiveIngredientPressable } from './ActiveIngredientPressable';
import { ActiveIngredientPressableContainer } from './ActiveIngredientPressableContainer';
import { ActiveIngredientQuantityStepperButton } from './ActiveIngredientQuantityStepperButton';
import { ActiveIngredientQuantityStepperContainer } from './ActiveIngredientQuantityStepperContainer';
import { ActiveIngredientQuantityStepperOverlay } from './ActiveIngredientQuantityStepperOverlay';
import { ActiveIngredientQuantityStepperText } from './ActiveIngredientQuantityStepperText';
import { ActiveIngredientRemoveButton } from './ActiveIngredientRemoveButton';
import { ActiveIngredientText } from './ActiveIngredientText';

/** The parts of the chip for an ingredient that is in the dish. `useActiveIngredientFloatingStepper` places its stepper. */
export const ActiveIngredient = {
  Container: ActiveIngredientContainer,
  PressableContainer: ActiveIngredientPressableContainer,
  Pressable: ActiveIngredientPressable,
  Text: ActiveIngredientText,
  RemoveButton: ActiveIngredientRemoveButton,
  QuantityStepper: {
    Overlay: ActiveIngredientQuantityStepperOverlay,
    Container: ActiveIngredientQuantityStepperContainer,
    Button: ActiveIngredientQuantityStepperButton,
    Text: ActiveIngredientQuantityStepperText,
  },
};
