import { use } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

import { Button, type ButtonProps } from '../buttons/Button';
import { CollapsibleContext } from './CollapsibleContext';

export type CollapsibleButtonProps = ButtonProps & {
  /** The style of the view around the button. */
  containerProps?: StyleProp<ViewStyle>;
};

/** Another way to open and close the details, wherever it stands. */
export function CollapsibleButton({ containerProps, accessibilityState, ...props }: CollapsibleButtonProps) {
  const { collapsed, onCollapse } = use(CollapsibleContext);
  return (
    <View style={containerProps}>
      <Button {...props} accessibilityState={{ expanded: !collapsed, ...accessibilityState }} onPress={onCollapse} />
    </View>
  );
}
