/*
 * Draws the row that toggles a collapsible: `Container` is the pressable itself, and `Summary`
 * fills it with its children and, unless `hideIcon` is set, a caret. Neither holds state: a press
 * calls `onCollapse` from the context, and the new `collapsed` comes back the same way.
 */
import { type ReactNode, use } from 'react';
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { focusRing } from '../theme/focusRing';
import { getAriaState } from '../theme/getAriaState';
import { getTouchReach } from '../theme/getTouchReach';
import { RADIUS } from '../theme/radius';
import { SIZES } from '../theme/sizes';
import { CollapseIndicatorIcon } from './CollapseIndicatorIcon';
import { CollapsibleContext } from './CollapsibleContext';

export type CollapsibleSummaryProps = {
  testID?: string;
  style?: StyleProp<ViewStyle>;
  /** Added while the details are open. */
  expandedStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/** The bare row that opens and closes the details. What it says is its name for the screen reader too. */
function Container({ testID = 'ot-collapsible-summary', style, expandedStyle, children }: CollapsibleSummaryProps) {
  const { collapsed, onCollapse } = use(CollapsibleContext);
  // `expandedStyle` comes after `style`, so it wins where both set the same property. Both go on
  // the inner row, while the focus ring and the touch area belong to the pressable around it.
  return (
    <Pressable
      role="button"
      testID={testID}
      {...getAriaState({ expanded: !collapsed })}
      onPress={onCollapse}
      style={[styles.pressable, focusRing, getTouchReach(SIZES[6], true)]}
    >
      <View style={[styles.row, style, !collapsed && expandedStyle]}>{children}</View>
    </Pressable>
  );
}

/** Its children with the caret beside them. */
function Summary({ children, ...props }: CollapsibleSummaryProps) {
  const { collapsed, options } = use(CollapsibleContext);
  // The content takes the free width, which keeps the caret at the end of the row.
  return (
    <Container {...props}>
      <View style={styles.content}>{children}</View>
      {!options.hideIcon && <CollapseIndicatorIcon collapsed={collapsed} iconName={options.iconName} />}
    </Container>
  );
}

export const CollapsibleSummary = Object.assign(Summary, { Container });

const styles = StyleSheet.create({
  pressable: { borderRadius: RADIUS.small },
  row: { flexDirection: 'row', gap: SIZES[4] },
  content: { flex: 1 },
});
