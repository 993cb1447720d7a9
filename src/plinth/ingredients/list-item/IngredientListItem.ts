import { Pressable } from 'react-native';

import { IngredientListItemButton } from './IngredientListItemButton';
import { IngredientListItemContainer } from './IngredientListItemContainer';
import { IngredientListItemContentContainer } from './IngredientListItemContentContainer';
import { IngredientListItemIcon } from './IngredientListItemIcon';
import { IngredientListItemImage } from './IngredientListItemImage';
import { IngredientListItemNoticeLabel } from './IngredientListItemNoticeLabel';
import { IngredientListItemQuantityStepper } from './IngredientListItemQuantityStepper';
import { IngredientListItemTitle } from './IngredientListItemTitle';

/** The parts of an ingredient's row: its picture, its name with the labels, and its buttons or a stepper. */
export const IngredientListItem = {
  Pressable,
  Container: IngredientListItemContainer,
  ContentContainer: IngredientListItemContentContainer,
  Icon: IngredientListItemIcon,
  Image: IngredientListItemImage,
  Title: IngredientListItemTitle,
  Button: IngredientListItemButton,
  NoticeLabel: IngredientListItemNoticeLabel,
  QuantityStepper: IngredientListItemQuantityStepper,
};
