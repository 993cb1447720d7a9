import type { ReactNode } from 'react';
import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';
import Animated, { type SharedValue, useAnimatedScrollHandler, useSharedValue } from 'react-native-reanimated';

import { DoublePressGuard } from '@/plinth/buttons/DoublePressGuard';
import { CUSTOM_NAVIGATION_HEADER_HEIGHT, CustomNavigationHeader } from '@/plinth/headers';
import { AnimatedDialogView } from '@/plinth/modals/animated-dialog';
import { theme } from '@/plinth/theme';

interface SheetHeaderProps {
  title: string;
  /** Whether the title is always visible. Otherwise, it appears when the page's own heading has scrolled away. */
  isTitleFixed?: boolean;
  closeA11yLabel?: string;
  scrollOffsetSV?: SharedValue<number>;
  goBack?: () => void;
  onClose: () => void;
}

/** The header over the top of a page. */
export function BagAnimatedDialogHeader({
  title,
  isTitleFixed = false,
  closeA11yLabel,
  scrollOffsetSV,
  goBack,
  onClose,
}: SheetHeaderProps) {
  const { formatMessage } = useIntl();
  return (
    <View style={styles.header}>
      <CustomNavigationHeader.Container palette="cream" safeAreaEdges={null} scrollOffsetSV={scrollOffsetSV}>
        {goBack && (
          <CustomNavigationHeader.Button.Left
            name="IconCaretLeft"
            palette="dark-kale"
            accessibilityLabel={formatMessage({ id: 'Vuy+OF', defaultMessage: 'Go back' })}
            onPress={() => goBack()}
          />
        )}
        <CustomNavigationHeader.Content
          scrollOffsetSV={scrollOffsetSV}
          transition={isTitleFixed ? null : 'opacity'}
          // A screen reader already reads the page's own heading.
          aria-hidden={!isTitleFixed}
        >
          <CustomNavigationHeader.Text numberOfLines={1}>{title}</CustomNavigationHeader.Text>
        </CustomNavigationHeader.Content>
        <CustomNavigationHeader.Button.Right
          name="IconClose"
          palette="dark-kale"
          accessibilityLabel={closeA11yLabel ?? formatMessage({ id: 'uP/Jm4', defaultMessage: 'Close bag dialog' })}
          onPress={() => onClose()}
        />
      </CustomNavigationHeader.Container>
    </View>
  );
}

interface BagSheetPageProps extends Omit<SheetHeaderProps, 'scrollOffsetSV'> {
  /** The largest height of the scrolling content, in px. The guest can scroll to the rest. */
  maxHeight?: number;
  /** The content that stays at the bottom of the page. */
  footer?: ReactNode;
  children: ReactNode;
}

/** A page of the checkout sheet. Its content scrolls below the header. */
export function BagSheetPage({ maxHeight, footer, children, ...header }: BagSheetPageProps) {
  const scrollOffsetSV = useSharedValue(0);
  const handleScroll = useAnimatedScrollHandler(({ contentOffset }) => {
    scrollOffsetSV.set(contentOffset.y);
  });
  return (
    <AnimatedDialogView style={styles.page}>
      <BagAnimatedDialogHeader {...header} scrollOffsetSV={scrollOffsetSV} />
      <Animated.ScrollView
        automaticallyAdjustKeyboardInsets
        keyboardShouldPersistTaps="handled"
        onScroll={handleScroll}
        scrollEventThrottle={16}
        style={[styles.scrollView, { maxHeight }]}
        contentContainerStyle={styles.content}
      >
        {children}
      </Animated.ScrollView>
      {footer}
      <DoublePressGuard />
    </AnimatedDialogView>
  );
}

const styles = StyleSheet.create({
  header: { marginBottom: -CUSTOM_NAVIGATION_HEADER_HEIGHT, zIndex: 1 },
  page: { flexShrink: 1 },
  scrollView: { flexGrow: 0, flexShrink: 1 },
  content: {
    gap: theme.spacing[4],
    paddingTop: CUSTOM_NAVIGATION_HEADER_HEIGHT,
    paddingHorizontal: theme.spacing[4],
    paddingBottom: theme.spacing[10],
  },
});
