import { BagFloatingButton } from './BagFloatingButton';
import { FloatingButton } from './FloatingButton';
import { FloatingButtonsContainer } from './FloatingButtonsContainer';

export const FloatingButtons = {
  Default: FloatingButton,
  Bag: BagFloatingButton,
  Container: FloatingButtonsContainer,
};
