import { StyleSheet, View } from 'react-native';

import { ProgressBarNode, type ProgressBarNodeProps } from './ProgressBarNode';

export type ProgressNode = {
  id: string;
  label: string;
  completed: boolean;
  /** "hot-spots", the default, marks the step on the line. */
  variation?: string;
};

export type ProgressBarProps = Pick<ProgressBarNodeProps, 'maxFontSizeMultiplier' | 'iconSrc' | 'iconAlt'> & {
  nodes: readonly ProgressNode[];
};

/** The stages of an order. Only the line has room in the layout: leave some below it for the labels. */
export function ProgressBar({ nodes, ...props }: ProgressBarProps) {
  return (
    <View testID="ot-progress-bar" style={styles.bar}>
      {nodes.map((node) => (
        <ProgressBarNode key={node.id} {...node} {...props} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flex: 1, width: '100%', flexDirection: 'row', alignItems: 'flex-start', justifyContent: 'center' },
});
