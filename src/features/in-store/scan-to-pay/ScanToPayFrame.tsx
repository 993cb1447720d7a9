import { type PropsWithChildren, useState } from 'react';
import { useIntl } from 'react-intl';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { CustomNavigationHeader } from '@/plinth/headers';
import { type TabBarProps, Tabs } from '@/plinth/tabs';
import { theme } from '@/plinth/theme';
import { useIsScreenLow } from '@/plinth/theme/useIsScreenLow';
import { PageWrapperSafeAreaView } from '@/ui/page/PageWrapper';

import { backgroundPalettes, type ScanToPayPalette } from './scanToPayLook';

/** The tab that the screen opens with, and the function that switches to the other code. */
export function useScanToPayTabs() {
  const { formatMessage } = useIntl();
  const scanAndPayTab = {
    id: 'scan-to-pay.scan-and-pay-tab',
    panelId: 'scan-to-pay.scan-and-pay-panel',
    label: formatMessage({ id: 'YZ6g/K', defaultMessage: 'Scan and Pay' }),
  };
  const scanOnlyTab = {
    id: 'scan-to-pay.scan-only-tab',
    panelId: 'scan-to-pay.scan-only-panel',
    label: formatMessage({ id: 'FYKFqa', defaultMessage: 'Scan Only' }),
  };
  const [activeTabItemId, setActiveTabItemId] = useState(scanAndPayTab.id);
  return { scanAndPayTab, scanOnlyTab, tabs: [scanAndPayTab, scanOnlyTab], activeTabItemId, setActiveTabItemId };
}

const LEAST_BOTTOM_SPACE = 40;

/** For the dialogs over the screen, which reach to the lower edge of a phone. */
export function useScanToPayModalSafeAreaInsets() {
  const { bottom } = useSafeAreaInsets();
  return { paddingBottom: Math.max(bottom, LEAST_BOTTOM_SPACE) };
}

type PaletteProps = PropsWithChildren<{ palette: ScanToPayPalette }>;

export function ScanToPayTabsContainer({ palette, children }: PaletteProps) {
  return (
    <PageWrapperSafeAreaView edges={['bottom']} style={[styles.filling, backgroundPalettes[palette]]}>
      {children}
    </PageWrapperSafeAreaView>
  );
}

interface ScanToPayTabsHeaderProps {
  palette: ScanToPayPalette;
  onClose: () => void;
}

export function ScanToPayTabsHeader({ palette, onClose }: ScanToPayTabsHeaderProps) {
  const { formatMessage } = useIntl();
  return (
    <CustomNavigationHeader.Container
      palette={palette}
      safeAreaEdges={['top']}
      buttonsReservedSpace="none"
      style={useIsScreenLow() && styles.headerBesideTabs}
    >
      <CustomNavigationHeader.Button.Right
        name="IconClose"
        palette={palette === 'dark-kale' ? 'premium' : 'muted'}
        accessibilityLabel={formatMessage({ id: 'x9Q+S6', defaultMessage: 'Close' })}
        onPress={onClose}
      />
    </CustomNavigationHeader.Container>
  );
}

export function ScanToPayTabBar(props: TabBarProps) {
  return <Tabs.Bar {...props} style={[columnStyle, useIsScreenLow() && styles.besideClose]} />;
}

type ScanToPayTabProps = PropsWithChildren<{ tabId: string; panelId: string; isActive: boolean }>;

export function ScanToPayTab(props: ScanToPayTabProps) {
  return <Tabs.Panel {...props} style={[styles.filling, useIsScreenLow() && styles.lowPanel]} />;
}

/** Scrolls where a phone is low, and keeps its end clear of the footer. */
export function ScanToPayContainer({ children }: PropsWithChildren) {
  const isLow = useIsScreenLow();
  return (
    <ScrollView style={styles.filling} contentContainerStyle={[styles.scrolled, isLow && styles.lowScrolled]}>
      <View style={[styles.content, isLow && styles.lowContent]}>{children}</View>
    </ScrollView>
  );
}

export function ScanToPayFooter({ palette, children }: PaletteProps) {
  const { bottom } = useSafeAreaInsets();
  if (useIsScreenLow()) return <View style={styles.lowFooter}>{children}</View>;
  // The frame has left room for the system's bar already.
  const paddingBottom = Math.max(0, LEAST_BOTTOM_SPACE - bottom);
  return (
    <View style={[styles.footer, backgroundPalettes[palette], { paddingBottom }]}>
      <View style={styles.footerRow}>{children}</View>
    </View>
  );
}

/** The column that the codes stand in on a wide screen. */
const columnStyle = { width: '100%', maxWidth: 560, alignSelf: 'center' } as const;

const { spacing } = theme;

/** Of the way out, with the air around it, in px. */
const CLOSE_WIDTH = spacing[18];

const styles = StyleSheet.create({
  filling: { flex: 1 },
  scrolled: { flexGrow: 1, padding: spacing[4] },
  content: { ...columnStyle, flexGrow: 1, gap: spacing[4], paddingBottom: spacing[24] },
  footer: { position: 'absolute', right: 0, bottom: 0, left: 0, paddingTop: spacing[4], paddingHorizontal: spacing[4] },
  footerRow: { ...columnStyle, flexDirection: 'row', alignItems: 'center', gap: spacing[4] },

  headerBesideTabs: { position: 'absolute', top: 0, right: 0, width: CLOSE_WIDTH },
  besideClose: { width: 'auto', alignSelf: 'stretch', maxWidth: 'none', marginHorizontal: CLOSE_WIDTH },
  lowPanel: { ...columnStyle, flexDirection: 'row' },
  lowScrolled: { paddingTop: spacing[2] },
  lowContent: { paddingBottom: 0 },
  // The buttons share its height.
  lowFooter: { alignSelf: 'center', width: 200, height: 112, gap: spacing[4], marginRight: spacing[4] },
});
