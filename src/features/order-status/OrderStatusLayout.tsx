import type { PropsWithChildren } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { useContainerSpacing } from '@/plinth/container';
import { ScrollViewWithHeaderTitle } from '@/plinth/headers';
import { Modal } from '@/plinth/modals';
import { theme, useResponsive } from '@/plinth/theme';

/**
 * The places for the parts of an order's page. On a phone they follow each other; on wider screens, the map fills the
 * space beside the panel.
 */
export const Layout = {
  ContainerWrapper: ContainerWrapperLayout,
  Container: ContainerLayout,
  Map: MapLayout,
  SidePanel: SidePanelLayout,
  Info: InfoLayout,
  Content: ContentLayout,
  Footer: FooterLayout,
};

function ContainerWrapperLayout({ children }: PropsWithChildren) {
  const { isXS } = useResponsive().currentBreakpoint;
  return isXS ? (
    <ScrollViewWithHeaderTitle contentContainerStyle={styles.growing}>{children}</ScrollViewWithHeaderTitle>
  ) : (
    <ScrollView contentContainerStyle={styles.whole}>{children}</ScrollView>
  );
}

function ContainerLayout({ children }: PropsWithChildren) {
  const { isXS } = useResponsive().currentBreakpoint;
  return <View style={isXS ? styles.column : styles.row}>{children}</View>;
}

function MapLayout({ children }: PropsWithChildren) {
  const { isXS } = useResponsive().currentBreakpoint;
  return <View style={isXS ? styles.mapBand : styles.mapSide}>{children}</View>;
}

function SidePanelLayout({ children }: PropsWithChildren) {
  const { match } = useResponsive();
  return <View style={[styles.panel, { width: match([undefined, 376, 478]) }]}>{children}</View>;
}

function InfoLayout({ children }: PropsWithChildren) {
  const { isXS } = useResponsive().currentBreakpoint;
  return <View style={[styles.info, useSideSpacing(), !isXS && styles.infoOfPanel]}>{children}</View>;
}

function ContentLayout({ children }: PropsWithChildren) {
  const { isXS } = useResponsive().currentBreakpoint;
  const spacing = useSideSpacing();
  return isXS ? (
    <View style={[styles.content, spacing]}>{children}</View>
  ) : (
    <ScrollView style={styles.scroller} contentContainerStyle={[styles.content, spacing]}>
      {children}
    </ScrollView>
  );
}

function FooterLayout({ children }: PropsWithChildren) {
  return <Modal.Footer>{children}</Modal.Footer>;
}

/** The spacing at the sides. The panel on wider screens is too narrow for the page's own. */
function useSideSpacing() {
  const { isXS } = useResponsive().currentBreakpoint;
  const pageSpacing = useContainerSpacing();
  return { paddingHorizontal: isXS ? pageSpacing : theme.spacing[6] };
}

/** A band between two parts of the page, from edge to edge. */
export function OrderStatusDivider() {
  return <View style={[styles.divider, { marginHorizontal: -useSideSpacing().paddingHorizontal }]} />;
}

const border = { borderColor: theme.colors.LIGHT };

const styles = StyleSheet.create({
  growing: { flexGrow: 1 },
  whole: { height: '100%' },
  column: { overflow: 'hidden' },
  row: { flexDirection: 'row', height: '100%' },
  mapBand: { height: 300, borderTopWidth: 1, borderBottomWidth: 1, ...border },
  mapSide: { flex: 1 },
  panel: { borderLeftWidth: 1, ...border },
  info: { paddingTop: theme.spacing[4], paddingBottom: theme.spacing[6] },
  infoOfPanel: { paddingTop: theme.spacing[6], borderBottomWidth: 1, ...border },
  scroller: { flex: 1 },
  content: { paddingVertical: theme.spacing[6] },
  divider: {
    height: 8,
    marginVertical: theme.spacing[6],
    borderTopWidth: 1,
    borderBottomWidth: 1,
    ...border,
    backgroundColor: theme.colors.LINEN,
  },
});
