import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';

import { BodyText } from '../../../text/texts';
import { COLORS } from '../../../theme/colors';
import { SIZES } from '../../../theme/sizes';
import { clampPercentage } from './clampPercentage';
import { getProgressProps } from './getProgressProps';

export type LoyaltyOfferCardProgressNodeBaseProps = ViewProps & {
  percentageCompleted: number;
  /** Makes this a progress bar for the screen reader. The segments of a longer bar have no label. */
  accessibilityLabel?: string;
  label?: string;
  labelAlignment?: ProgressLabelAlignment;
};

/** A whole bar, or one segment of it. */
export function LoyaltyOfferCardProgressNodeBase({
  percentageCompleted,
  accessibilityLabel,
  label,
  labelAlignment = 'right',
  style,
  ...props
}: LoyaltyOfferCardProgressNodeBaseProps) {
  return (
    <View>
      <View
        {...(accessibilityLabel && getProgressProps(percentageCompleted, accessibilityLabel))}
        {...props}
        style={[styles.track, style]}
      >
        <View style={[styles.fill, { width: `${clampPercentage(percentageCompleted)}%` }]} />
      </View>
      {label ? (
        <LoyaltyOfferCardProgressNodeLabel alignment={labelAlignment}>{label}</LoyaltyOfferCardProgressNodeLabel>
      ) : null}
    </View>
  );
}

const HEIGHT = 8;

type ProgressLabelAlignment = 'right-center' | 'right';

type LoyaltyOfferCardProgressNodeLabelProps = {
  /** "right-center" centers the label below the segment's right end; with "right", the label ends there. */
  alignment: ProgressLabelAlignment;
  children: ReactNode;
};

const WIDTH = SIZES[20];

export function LoyaltyOfferCardProgressNodeLabel({ alignment, children }: LoyaltyOfferCardProgressNodeLabelProps) {
  return (
    <BodyText
      sizeMatch={['12']}
      numberOfLines={1}
      style={[styles.label, alignment === 'right-center' && styles.centred]}
    >
      {children}
    </BodyText>
  );
}

const styles = StyleSheet.create({
  track: { width: '100%', height: HEIGHT, borderRadius: 100, backgroundColor: 'rgba(255, 255, 255, 0.3)' },
  fill: { height: HEIGHT, borderRadius: 100, backgroundColor: COLORS.SWEET_CORN },
  // A label may be wider than its segment.
  label: { alignSelf: 'flex-end', width: WIDTH, marginTop: SIZES[1], textAlign: 'right', color: COLORS.CREAM },
  centred: { marginRight: -WIDTH / 2, textAlign: 'center' },
});
