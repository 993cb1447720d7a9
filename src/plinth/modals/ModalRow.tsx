import { View, type ViewProps } from 'react-native';

import { SIZES } from '../theme/sizes';
import { useResponsive } from '../theme/useResponsive';

/** Keeps its content as far from the dialog's edges as all other parts. */
export function ModalRow({ style, ...props }: ViewProps) {
  const { match } = useResponsive();
  return <View {...props} style={[{ paddingHorizontal: match([SIZES[4], SIZES[6]]) }, style]} />;
}
