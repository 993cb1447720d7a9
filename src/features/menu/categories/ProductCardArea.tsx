import { type ComponentProps, type ReactNode, useId } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { webOnlyProps, webOnlyStyles } from '@/device/platform/platform';
import { theme } from '@/plinth/theme';
import { focusRing } from '@/plinth/theme/focusRing';

type ProductCardAreaProps = Omit<ComponentProps<typeof Pressable>, 'style' | 'children'> & {
  /** Fades the whole card. */
  isLoading?: boolean;
  children: ReactNode;
};

/**
 * A card that the guest presses as a whole. Its label tells what a press does. A browser's screen reader adds the
 * card's content as a description; on phones, that comes from `accessibilityHint`.
 */
export function ProductCardArea({ isLoading = false, children, ...props }: ProductCardAreaProps) {
  const contentId = useId();
  return (
    <Pressable {...props} {...webOnlyProps({ 'aria-describedby': contentId })} aria-busy={isLoading} style={areaStyle}>
      {({ pressed }) => (
        <View
          id={contentId}
          style={[styles.content, transition, isLoading && styles.loading, pressed && styles.pressed]}
        >
          {children}
        </View>
      )}
    </Pressable>
  );
}

const transition = webOnlyStyles({ transition: 'opacity 140ms' });

const styles = StyleSheet.create({
  area: { flexGrow: 1, flexShrink: 1, width: '100%', borderRadius: theme.radius.xlarge },
  content: { flexGrow: 1 },
  loading: { opacity: 0.6 },
  pressed: { opacity: 0.7 },
});

// The router's links accept only one plain style object.
const areaStyle = StyleSheet.flatten([styles.area, focusRing]);
