import { IngredientCardContainer } from './IngredientCardContainer';
import { IngredientCardImage } from './IngredientCardImage';
import { IngredientCardImageContainer } from './IngredientCardImageContainer';
import { IngredientCardLabel } from './IngredientCardLabel';
import { IngredientCardLabelContainer } from './IngredientCardLabelContainer';
import { IngredientCardNoticeLabel } from './IngredientCardNoticeLabel';
import { IngredientCardPortionStepper } from './IngredientCardPortionStepper';
import { IngredientCardPressable } from './IngredientCardPressable';
import { IngredientCardQuantity } from './IngredientCardQuantity';
import { IngredientCardQuantityStepperButton } from './IngredientCardQuantityStepperButton';
import { IngredientCardQuantityStepperContainer } from './IngredientCardQuantityStepperContainer';
import { IngredientCardQuantityStepperLabel } from './IngredientCardQuantityStepperLabel';
import { IngredientCardUpsellBadge } from './IngredientCardUpsellBadge';

/**
 * The parts of an ingredient's card. The container holds the press surface, the picture's layer and the labels, in this
 * order; a stepper, a menu or the quantity stands on the picture.
 */
export const IngredientCardV2 = {
  Container: IngredientCardContainer,
  Pressable: IngredientCardPressable,
  Image: IngredientCardImage,
  ImageContainer: IngredientCardImageContainer,
  LabelContainer: IngredientCardLabelContainer,
  Label: IngredientCardLabel,
  NoticeLabel: IngredientCardNoticeLabel,
  Quantity: IngredientCardQuantity,
  QuantityStepper: {
    StepperButton: IngredientCardQuantityStepperButton,
    Label: IngredientCardQuantityStepperLabel,
    Container: IngredientCardQuantityStepperContainer,
  },
  PortionStepper: IngredientCardPortionStepper,
  UpsellBadge: IngredientCardUpsellBadge,
};
