/*
 * Supplies the layout that group order screens share: a dialog, a scrolling middle and a footer
 * below it. The scroll view and the footer belong side by side in the content frame, which also
 * wraps them in the keyboard provider. Content blocks and the footer take the same side inset, so
 * their edges line up. The footer's fade lies over the end of the scroll area, which is why its
 * height is exported for the pages' padding.
 */
import type { ComponentProps, ReactNode } from 'react';
import { useIntl } from 'react-intl';
import { ScrollView, StyleSheet, View, type ViewProps } from 'react-native';

import { IconLink, type IconLinkProps } from '@/plinth/icons';
import { KeyboardAvoiderProvider, KeyboardAvoiderScrollView } from '@/plinth/keyboard';
import { LoadingAnimation } from '@/plinth/loading';
import { TransparentModal } from '@/plinth/modals';
import { theme, useResponsive } from '@/plinth/theme';
import { useIsScreenLow } from '@/plinth/theme/useIsScreenLow';

const title = { id: 'group-ordering.dialog', defaultMessage: 'Group order' } as const;

interface GroupOrderModalProps {
  onClose: () => void;
  children: ReactNode;
}

/** The frame of each screen of a group order: a page on phones, else a dialog as high as its content. */
export function GroupOrderModal({ onClose, children }: GroupOrderModalProps) {
  const { formatMessage } = useIntl();
  return (
    <TransparentModal
      accessibilityLabel={formatMessage(title)}
      size="medium"
      fitHeight
      mobileEdges={['top', 'right', 'bottom', 'left']}
      onClose={onClose}
    >
      {children}
    </TransparentModal>
  );
}

/** The frame around the scrolling content and the footer. */
export function GroupOrderModalContent({ children }: { children: ReactNode }) {
  return (
    <KeyboardAvoiderProvider>
      <View style={styles.content}>{children}</View>
    </KeyboardAvoiderProvider>
  );
}

/**
 * `ExistingScrollView` is left out because the component below sets it itself.
 */
type ScrollViewProps = Omit<ComponentProps<typeof KeyboardAvoiderScrollView>, 'ExistingScrollView'>;

export function GroupOrderModalScrollView({ style, contentContainerStyle, ...props }: ScrollViewProps) {
  const { isXS } = useResponsive().currentBreakpoint;
  // A notice above the footer would cover the end of a page that can't be scrolled any further.
  const needsRoom = useIsScreenLow() && isXS;
  // Props before the spread are defaults that a caller can replace; those after it are fixed. With
  // `handled`, a tap on a button works at once while the keyboard is open. `noticeRoom` comes
  // last, so it replaces the page's bottom padding and isn't added to it.
  return (
    <KeyboardAvoiderScrollView
      keyboardShouldPersistTaps="handled"
      {...props}
      ExistingScrollView={ScrollView}
      contentContainerStyle={[contentContainerStyle, needsRoom && styles.noticeRoom]}
      style={[styles.scrollView, style]}
    />
  );
}

export function GroupOrderModalContentBlock({ style, ...props }: ViewProps) {
  // The caller's style comes after the inset and can override it.
  return <View {...props} style={[{ paddingHorizontal: useSideInset() }, style]} />;
}

function useSideInset(): number {
  return useResponsive().match([theme.spacing[4], theme.spacing[8]]);
}

/** The footer at the bottom. The scrolling content fades out above it. */
export function GroupOrderModalFooter({ children }: { children: ReactNode }) {
  // The footer lets touches on its empty parts through but keeps its buttons pressable. The fade
  // takes no touches at all, so content under it can still be tapped and dragged.
  return (
    <View style={[styles.footer, { paddingHorizontal: useSideInset() }]}>
      <View style={styles.fade} />
      {children}
    </View>
  );
}

interface CloseButtonProps extends Pick<IconLinkProps, 'accessibilityLabel' | 'palette' | 'onPress'> {
  withBottomMargin?: boolean;
}

export function GroupOrderModalCloseButton({
  palette = 'dark-kale',
  withBottomMargin = false,
  ...props
}: CloseButtonProps) {
  return (
    <IconLink
      {...props}
      name="IconClose"
      palette={palette}
      width={40}
      height={40}
      style={[styles.closeButton, withBottomMargin && styles.room]}
    />
  );
}

/** The placeholder while the order loads. */
export function GroupOrderLoading() {
  const { match } = useResponsive();
  return (
    <View style={styles.loading}>
      <LoadingAnimation size={match(['large', 'small'])} />
    </View>
  );
}

/** The height of the fade. The scrolling content needs the same space at its end. */
export const GROUP_ORDER_FADE_HEIGHT = 40;

const { CREAM, DARK_KALE } = theme.colors.OPACITY;

/**
 * The fade height has to be declared above, since this object is built while the module loads.
 * With a top of -40 and a height of 40, the fade fills just the strip above the footer. `content`
 * may shrink and is capped at the full height, so long pages scroll and don't push the footer out.
 */
const styles = StyleSheet.create({
  content: { flexGrow: 1, flexShrink: 1, maxHeight: '100%' },
  scrollView: { flexGrow: 1, flexShrink: 1 },
  noticeRoom: { paddingBottom: theme.spacing[24] },
  footer: {
    paddingTop: theme.spacing[4],
    paddingBottom: theme.spacing[8],
    backgroundColor: theme.colors.APP_BACKGROUND,
    pointerEvents: 'box-none',
  },
  fade: {
    position: 'absolute',
    top: -GROUP_ORDER_FADE_HEIGHT,
    left: 0,
    right: 0,
    height: GROUP_ORDER_FADE_HEIGHT,
    backgroundImage: `linear-gradient(${CREAM.TRANSPARENT}, ${theme.colors.APP_BACKGROUND}), linear-gradient(${DARK_KALE.TRANSPARENT}, ${DARK_KALE.ALMOST_TRANSPARENT})`,
    pointerEvents: 'none',
  },
  closeButton: { alignSelf: 'flex-end' },
  room: { marginBottom: theme.spacing[4] },
  loading: { flexGrow: 1, minHeight: 400, justifyContent: 'center' },
});
