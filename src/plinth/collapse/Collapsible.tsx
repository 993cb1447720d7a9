import { type ReactNode, use, useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { useDerivedValue, withTiming } from 'react-native-reanimated';

import { TRANSITIONS } from '../theme/transitions';
import { CollapseIndicatorIcon, type CollapseIndicatorIconProps } from './CollapseIndicatorIcon';
import { CollapsibleButton } from './CollapsibleButton';
import { CollapsibleContext, type CollapsibleOptions } from './CollapsibleContext';
import { CollapsibleDetails } from './CollapsibleDetails';
import { CollapsibleSummary } from './CollapsibleSummary';

export type CollapsibleProps = {
  style?: StyleProp<ViewStyle>;
  /** About the caret that the summary draws. */
  options?: CollapsibleOptions;
  /** Is told true when the details open. */
  onChange?: (isExpanded: boolean) => void;
  children?: ReactNode;
};

const NO_OPTIONS = {};

/** Details that are closed at first, under a summary that opens them. */
function Root({ style, options = NO_OPTIONS, onChange, children }: CollapsibleProps) {
  const [collapsed, setCollapsed] = useState(true);
  const transition = useDerivedValue<number>(() => withTiming(collapsed ? 0 : 1, { duration: TRANSITIONS.base }));
  const onCollapse = () => {
    setCollapsed(!collapsed);
    onChange?.(collapsed);
  };
  return (
    <CollapsibleContext value={{ collapsed, onCollapse, transition, options }}>
      <View style={style}>{children}</View>
    </CollapsibleContext>
  );
}

/** The caret, for a summary that places it itself. */
function CollapsibleIcon(props: CollapseIndicatorIconProps) {
  const { collapsed } = use(CollapsibleContext);
  return <CollapseIndicatorIcon collapsed={collapsed} {...props} />;
}

export const Collapsible = Object.assign(Root, {
  Summary: CollapsibleSummary,
  Details: CollapsibleDetails,
  Button: CollapsibleButton,
  Icon: CollapsibleIcon,
});
