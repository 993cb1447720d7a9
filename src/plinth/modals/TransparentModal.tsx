import { StyleSheet } from 'react-native';
import { type Edge, SafeAreaView } from 'react-native-safe-area-context';

import { COLORS } from '../theme/colors';
import { useResponsive } from '../theme/useResponsive';
import { RouteDialog, type RouteDialogProps } from './RouteDialog';

export type TransparentModalProps = RouteDialogProps & {
  /** The edges at which a phone's page keeps clear of the system's bars. */
  mobileEdges?: readonly Edge[];
};

/** The frame of a route that is a page on a phone and a dialog over the last page on wider screens. */
export function TransparentModal({ mobileEdges = ['right', 'left'], ...props }: TransparentModalProps) {
  const { isXS } = useResponsive().currentBreakpoint;
  if (!isXS) return <RouteDialog {...props} />;
  const { children, style, testID } = props;
  return (
    <SafeAreaView edges={mobileEdges} testID={testID} style={[styles.page, style]}>
      {children}
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: COLORS.APP_BACKGROUND } });
