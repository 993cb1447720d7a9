import { StyleSheet, View, type ViewProps } from 'react-native';

import { COLORS } from '../../../theme/colors';
import { clampPercentage } from './clampPercentage';
import { getProgressProps } from './getProgressProps';
import { LoyaltyOfferCardProgressNodeLabel, type ProgressLabelAlignment } from './LoyaltyOfferCardProgressNodeLabel';

export type LoyaltyOfferCardProgressNodeBaseProps = ViewProps & {
  percentageCompleted: number;
  /** Makes it a progress bar of its own. The segments of a longer bar have none. */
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

const styles = StyleSheet.create({
  track: { width: '100%', height: HEIGHT, borderRadius: 100, backgroundColor: 'rgba(255, 255, 255, 0.3)' },
  fill: { height: HEIGHT, borderRadius: 100, backgroundColor: COLORS.SWEET_CORN },
});
