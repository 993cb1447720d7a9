import { type ReactNode, useEffect } from 'react';
import { useIntl } from 'react-intl';
import { AccessibilityInfo, StyleSheet, View } from 'react-native';

import { webOnlyProps } from '@/device/platform/platform';
import { Button, type ButtonProps } from '@/plinth/buttons';
import { BodyText } from '@/plinth/text';
import { theme, useResponsive } from '@/plinth/theme';
import { useInaccessibleElement } from '@/ui/accessibility/useInaccessibleElement';

/** The dialog's text, which is also its accessible name. */
const unavailableText = {
  id: 'TFBIZ3',
  defaultMessage: 'Online ordering is currently unavailable at this address.',
} as const;

/** Covers the menu of a restaurant that takes no orders: the menu goes into `Covered`, the dialog after it. */
export const MenuOnlineOrderingUnavailable = {
  Covered: MenuOnlineOrderingUnavailableCovered,
  Container: MenuOnlineOrderingUnavailableContainer,
  Dialog: MenuOnlineOrderingUnavailableDialog,
  Message: MenuOnlineOrderingUnavailableMessage,
  Button: MenuOnlineOrderingUnavailableButton,
};

export function MenuOnlineOrderingUnavailableButton({ style, ...props }: Omit<ButtonProps, 'children'>) {
  const { formatMessage } = useIntl();
  return (
    <Button palette="kale" size="large" {...props} style={[styles.pill, style]}>
      <BodyText sizeMatch={['18']}>{formatMessage({ id: 'b7TxFV', defaultMessage: 'View other locations' })}</BodyText>
    </Button>
  );
}

/** The scrim over a menu, with the dialog at its bottom on a phone and in its middle on wider screens. */
export function MenuOnlineOrderingUnavailableContainer({ children }: { children: ReactNode }) {
  const { isXS } = useResponsive().currentBreakpoint;
  return <View style={[styles.scrim, isXS ? styles.bottom : styles.middle]}>{children}</View>;
}

interface MenuOnlineOrderingUnavailableCoveredProps {
  isCovered: boolean;
  children: ReactNode;
}

/** The menu below the dark layer. The keyboard and the screen reader can't reach it, and neither can a finger. */
function MenuOnlineOrderingUnavailableCovered({ isCovered, children }: MenuOnlineOrderingUnavailableCoveredProps) {
  return (
    <View {...useInaccessibleElement(isCovered)} style={styles.page}>
      {children}
    </View>
  );
}

export function MenuOnlineOrderingUnavailableDialog({ children }: { children: ReactNode }) {
  const { formatMessage } = useIntl();
  const { isXS } = useResponsive().currentBreakpoint;
  return (
    <View
      role="dialog"
      aria-label={formatMessage(unavailableText)}
      style={[styles.panel, isXS ? styles.sheet : styles.card]}
    >
      {children}
    </View>
  );
}

/** A browser's screen reader says an element with this role. On a phone, the app has to announce the text. */
const alert = webOnlyProps({ role: 'alert' });

interface MenuOnlineOrderingUnavailableMessageProps {
  /** The restaurant's own reason. */
  message?: string | null;
}

export function MenuOnlineOrderingUnavailableMessage({ message }: MenuOnlineOrderingUnavailableMessageProps) {
  const { formatMessage } = useIntl();
  const announcement =
    message ||
    formatMessage({
      id: 'Vs1yd9',
      defaultMessage: 'Online ordering is currently unavailable at this address. We apologies for the inconvenience.',
    });

  useEffect(() => AccessibilityInfo.announceForAccessibility(announcement), [announcement]);

  return (
    <View key={announcement} {...(!message && alert)} style={styles.lines}>
      <BodyText sizeMatch={['24']} style={styles.line}>
        {formatMessage(unavailableText)}
      </BodyText>
      <BodyText sizeMatch={['24']} {...(message && alert)} style={styles.line}>
        {message || formatMessage({ id: 'hI727t', defaultMessage: 'We apologies for the inconvenience.' })}
      </BodyText>
    </View>
  );
}

const styles = StyleSheet.create({
  pill: { width: 285, maxWidth: '100%' },
  scrim: {
    ...StyleSheet.absoluteFill,
    zIndex: theme.zIndex.modal,
    backgroundColor: theme.colors.OPACITY.DARK_KALE.DARKER,
  },
  bottom: { justifyContent: 'flex-end' },
  middle: { alignItems: 'center', justifyContent: 'center' },
  page: { flex: 1 },
  panel: {
    alignItems: 'center',
    gap: theme.spacing[6],
    paddingVertical: theme.spacing[10],
    paddingHorizontal: theme.spacing[6],
    backgroundColor: theme.colors.CREAM,
  },
  sheet: { width: '100%', borderTopLeftRadius: theme.radius.xlarge, borderTopRightRadius: theme.radius.xlarge },
  card: { width: 420, maxWidth: '100%', borderRadius: theme.radius.xlarge },
  lines: { gap: theme.spacing[2] },
  line: { textAlign: 'center' },
});
