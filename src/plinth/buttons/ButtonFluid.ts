import { ButtonFluidIcon } from './ButtonFluidIcon';
import { ButtonFluidLabel } from './ButtonFluidLabel';
import { ButtonFluidPressable } from './ButtonFluidPressable';
import { ButtonFluidText } from './ButtonFluidText';

/** A bar across the whole screen that its caller puts together: a pressable around a label and texts. */
export const ButtonFluid = {
  Pressable: ButtonFluidPressable,
  Icon: ButtonFluidIcon,
  Label: ButtonFluidLabel,
  Text: ButtonFluidText,
};
