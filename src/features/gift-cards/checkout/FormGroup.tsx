import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';

import { type A11ySelector, useA11ySelector } from '@/common/accessibility/a11ySelectors';
import { useContainerSpacing } from '@/plinth/container/useContainerSpacing';
import { BodyText } from '@/plinth/text';
import { theme, useResponsive } from '@/plinth/theme';

interface FormGroupProps extends ViewProps {
  title?: string;
  selector: A11ySelector;
  children: ReactNode;
}

/** One section of the checkout. */
export function GiftCardCheckoutFormGroup({ title, selector, style, children, ...props }: FormGroupProps) {
  const { isXS } = useResponsive().currentBreakpoint;
  const spacing = useContainerSpacing();
  const room = isXS
    ? { paddingHorizontal: spacing, paddingVertical: theme.spacing[6] }
    : { paddingHorizontal: theme.spacing[6], paddingVertical: theme.spacing[8] };
  return (
    <View {...props} {...useA11ySelector(selector).props} style={[styles.group, room, style]}>
      {title && (
        <BodyText role="heading" aria-level={2} sizeMatch={['16']} bold>
          {title}
        </BodyText>
      )}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  group: {
    gap: theme.spacing[4],
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: theme.colors.GRAY,
  },
});
