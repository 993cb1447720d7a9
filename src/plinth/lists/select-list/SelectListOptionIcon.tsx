/*
 * Draws an option's icon at a default size, which the caller's width or height replaces.
 */
import { View } from 'react-native';

import { Icon, type IconProps } from '../../icons/Icon';
import { SIZES } from '../../theme/sizes';

export function SelectListOptionIcon(props: IconProps) {
  return (
    <View>
      <Icon width={SIZES[6]} height={SIZES[6]} {...props} />
    </View>
  );
}
