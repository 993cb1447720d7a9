import type { ModalSize } from './modalSizes';
import type { ModalAnimationType } from './useModalMachineIntegration';

type Choice = { size: ModalSize; transparent: boolean; isXS: boolean; animationType?: ModalAnimationType };

/** Small dialogs slide in by themselves over a backdrop that fades in; larger ones move together with their window. */
export function chooseAnimation({ size, transparent, isXS, animationType }: Choice) {
  const requestedType = animationType ?? (isXS ? 'slide' : 'fade');
  const isSheet = !transparent && (size === 'small' || size === 'medium') && requestedType === 'slide';
  return { isSheet, windowType: isSheet ? 'fade' : requestedType };
}
