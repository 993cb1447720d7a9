import { StyleSheet, View } from 'react-native';
import type { EdgeInsets } from 'react-native-safe-area-context';

import { useInsets } from '../headers/useInsets';
import { COLORS } from '../theme/colors';
import { useResponsive } from '../theme/useResponsive';
import { RouteDialog, type RouteDialogProps } from './RouteDialog';

type Edge = keyof EdgeInsets;

export type TransparentModalProps = RouteDialogProps & {
  /** The edges at which a phone's page keeps clear of the system's bars. */
  mobileEdges?: readonly Edge[];
};

/** The frame of a route that is a page on a phone and a dialog over the last page on wider screens. */
export function TransparentModal({ mobileEdges = ['right', 'left'], ...props }: TransparentModalProps) {
  const { isXS } = useResponsive().currentBreakpoint;
  const insets = useInsets();
  if (!isXS) return <RouteDialog {...props} />;

  const getRoom = (edge: Edge) => (mobileEdges.includes(edge) ? insets[edge] : 0);
  const room = {
    paddingTop: getRoom('top'),
    paddingRight: getRoom('right'),
    paddingBottom: getRoom('bottom'),
    paddingLeft: getRoom('left'),
  };
  const { children, style, testID } = props;
  return (
    <View testID={testID} style={[styles.page, room, style]}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: COLORS.APP_BACKGROUND } });
