/*
 * Draws the steps side by side in equal widths, each with its own piece of a line, an optional
 * marker and a label. The pieces touch, so they look like one line, colored up to wherever the
 * steps are completed. The marker settings are shared by all steps, while the label and state come
 * from each node.
 */
import { PixelRatio, StyleSheet, View } from 'react-native';

import { BrandIcon } from '../images/BrandIcon';
import { BodyText } from '../text/texts';
import { COLORS } from '../theme/colors';
import { SIZES } from '../theme/sizes';

export type ProgressNode = {
  /**
   * Serves as the React key and as part of the test ID, so it must be unique within the bar.
   */
  id: string;
  label: string;
  completed: boolean;
  /** "hot-spots", the default, marks the step on the line. */
  variation?: string;
};

export type ProgressBarProps = Pick<ProgressBarNodeProps, 'maxFontSizeMultiplier' | 'iconSrc' | 'iconAlt'> & {
  nodes: readonly ProgressNode[];
};

/** The stages of an order. The layout counts only the line, so leave some space below for the labels. */
export function ProgressBar({ nodes, ...props }: ProgressBarProps) {
  return (
    <View testID="ot-progress-bar" style={styles.bar}>
      {nodes.map((node) => (
        <ProgressBarNode key={node.id} {...node} {...props} />
      ))}
    </View>
  );
}

type ProgressBarNodeProps = ProgressNode & {
  maxFontSizeMultiplier?: number;
  /** A picture of the content service that marks the completed steps. */
  iconSrc?: string;
  iconAlt?: string;
};

/**
 * A completed step shows the picture if there is one, and otherwise a filled dot. A pending step
 * shows an outlined dot even when a picture is set. Any other variation leaves the marker out but
 * keeps the line and label.
 */
function ProgressBarNode({
  id,
  label,
  completed,
  variation = 'hot-spots',
  maxFontSizeMultiplier,
  iconSrc,
  iconAlt,
}: ProgressBarNodeProps) {
  // The distance depends on whether a picture is set, not on the step's state, so all labels start
  // at the same height. It grows with the system's font size: 16 px becomes 24 at a scale of 1.5.
  const labelDistance = (iconSrc ? SIZES[4] : SIZES[2]) * PixelRatio.getFontScale();
  return (
    <View testID={`ot-progress-bar-node-${id}`} style={styles.node}>
      <View style={[styles.line, completed && styles.completed]} />
      {variation === 'hot-spots' && (
        <View style={styles.marker}>
          {completed && iconSrc ? (
            <BrandIcon size={SIZES[7]} src={iconSrc} alt={iconAlt} />
          ) : (
            <View style={[styles.dot, completed ? styles.completed : styles.pendingDot]} />
          )}
        </View>
      )}
      <BodyText
        size={5}
        maxFontSizeMultiplier={maxFontSizeMultiplier}
        style={[styles.label, { marginTop: labelDistance }]}
      >
        {label}
      </BodyText>
    </View>
  );
}

/**
 * A node has no height of its own, so its line and label overflow it and the bar doesn't grow with
 * the labels.
 */
const styles = StyleSheet.create({
  bar: { flex: 1, width: '100%', flexDirection: 'row', alignItems: 'flex-start', justifyContent: 'center' },
  node: { flex: 1, height: 0 },
  line: { height: 1, backgroundColor: COLORS.NEUTRAL_3 },
  completed: { backgroundColor: COLORS.GREEN_2 },
  // A point on the line, with the marker around it.
  marker: {
    position: 'absolute',
    top: 0,
    left: '50%',
    width: 0,
    height: 1,
    alignItems: 'center',
    justifyContent: 'center',
  },
  dot: { width: SIZES[3], height: SIZES[3], borderRadius: SIZES[3] },
  pendingDot: { backgroundColor: COLORS.NEUTRAL_7, borderWidth: 1, borderColor: COLORS.GRAY },
  label: { color: COLORS.NEUTRAL_2, textAlign: 'center', lineHeight: 16 },
});
