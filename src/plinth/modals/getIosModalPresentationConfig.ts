import type { ComponentProps } from 'react';
import { type Modal, Platform } from 'react-native';

type PresentationConfig = Pick<ComponentProps<typeof Modal>, 'presentationStyle' | 'allowSwipeDismissal'>;

/** Properties for a `Modal` that fills the screen: on an iPhone it becomes the system's sheet, to be swiped away. */
export function getIosModalPresentationConfig(): PresentationConfig {
  const isPhone = Platform.OS === 'ios' && !Platform.isPad;
  return isPhone ? { presentationStyle: 'pageSheet', allowSwipeDismissal: true } : {};
}
