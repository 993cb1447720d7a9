import type { PropsWithChildren } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { type Edge, SafeAreaView } from 'react-native-safe-area-context';

export type SafeAreaEdges = 'all' | readonly Edge[];

type Props = PropsWithChildren<{ edges?: SafeAreaEdges; style?: StyleProp<ViewStyle>; testID?: string }>;

const allEdges: readonly Edge[] = ['top', 'right', 'bottom', 'left'];
/** Above and below, most pages have a bar that keeps clear of the device's own. */
const sideEdges: readonly Edge[] = ['right', 'left'];

/** Keeps its content clear of notches and system bars. */
export function PageWrapperSafeAreaView({ edges = sideEdges, style, ...props }: Props) {
  return <SafeAreaView {...props} edges={edges === 'all' ? allEdges : edges} style={[styles.area, style]} />;
}

const styles = StyleSheet.create({ area: { flexGrow: 1, maxHeight: '100%' } });
