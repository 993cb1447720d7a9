import type { PropsWithChildren } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { useContainerSpacing } from '@/plinth/container';
import { ScrollViewWithHeaderTitle } from '@/plinth/headers';
import { Modal } from '@/plinth/modals';
import { theme, useResponsive } from '@/plinth/theme';

/**
 * The places for the parts of an order's page. On a phone they follow each other; on wider screens, the map fills the
 * space beside the panel. Each place is the same view at any width, so that a turned phone keeps an open dialog.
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
  return (
    <ScrollViewWithHeaderTitle contentContainerStyle={isXS ? styles.growing : styles.whole}>
      {children}
    </ScrollViewWithHeaderTitle>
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
  const { match, currentBreakpoint } = useResponsive();
  return (
    <View style={[!currentBreakpoint.isXS && styles.panel, { width: match([undefined, 376, 478]) }]}>{children}</View>
  );
}

function InfoLayout({ children }: PropsWithChildren) {
  const { isXS } = useResponsive().currentBreakpoint;
  return <View style={[styles.info, useSideSpacing(), !isXS && styles.infoOfPanel]}>{children}</View>;
}

function ContentLayout({ children }: PropsWithChildren) {
  const { isXS } = useResponsive().currentBreakpoint;
  return (
    <ScrollView
      // On a phone it is as high as its content: the page scrolls.
      alwaysBounceVertical={!isXS}
      scrollsToTop={!isXS}
      style={isXS ? styles.fitted : styles.scroller}
      contentContainerStyle={[styles.content, useSideSpacing()]}
    >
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
  fitted: { flexGrow: 0, flexShrink: 0 },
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
