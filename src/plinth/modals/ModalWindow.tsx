import { Platform } from 'react-native';

import { SLIDE_OUT_TIME } from './ModalAnimatedContentProps';
import type { ModalWindowProps } from './ModalWindowProps';
import { PhoneWindow } from './PhoneWindow';
import { useLinger } from './useLinger';

/** A window of the system over the whole screen. The system keeps the focus inside and hides what lies below. */
export function ModalWindow({ visible, presentationStyle, ...props }: ModalWindowProps) {
  // The system's own sheets already have a background.
  const isSheet = Platform.OS === 'ios' && !['overFullScreen', undefined].includes(presentationStyle ?? undefined);
  return (
    <PhoneWindow
      transparent={!isSheet}
      statusBarTranslucent
      navigationBarTranslucent
      supportedOrientations={['landscape', 'portrait']}
      presentationStyle={presentationStyle}
      {...props}
      // Android removes the content together with the window. So the window stays until the sheet has slid out.
      visible={useLinger(visible, SLIDE_OUT_TIME)}
    />
  );
}
