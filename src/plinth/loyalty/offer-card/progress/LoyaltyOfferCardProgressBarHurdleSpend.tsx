/*
 * Draws one progress bar as a row of segments, each filled by the progress of its own hurdle. The
 * row alone carries the progress role and the overall percentage. The segments get no
 * accessibility label, so a screen reader meets a single bar.
 */
import { HStack } from '../../../stacks/HStack';
import { SIZES } from '../../../theme/sizes';
import { getHurdlePercentage, type Hurdle } from './getHurdlePercentage';
import { getProgressProps } from './getProgressProps';
import { LoyaltyOfferCardProgressNodeBase } from './LoyaltyOfferCardProgressNodeBase';

export type LoyaltyOfferCardProgressBarHurdleSpendProps = {
  hurdles: readonly Hurdle[];
  /**
   * Only announced, not drawn: the segments are filled from `hurdles`.
   */
  percentageCompleted: number;
  accessibilityLabel?: string;
};

export function LoyaltyOfferCardProgressBarHurdleSpend({
  hurdles,
  percentageCompleted,
  accessibilityLabel,
}: LoyaltyOfferCardProgressBarHurdleSpendProps) {
  // An outcome of `NaN` leaves its label out, while 0 is shown. The last label ends at the row's
  // edge, because a centred one would stick out.
  return (
    <HStack itemsPerRow={hurdles.length} gap={SIZES[1]} {...getProgressProps(percentageCompleted, accessibilityLabel)}>
      {hurdles.map((hurdle, index) => (
        <LoyaltyOfferCardProgressNodeBase
          // biome-ignore lint/suspicious/noArrayIndexKey: hurdles have nothing but their place
          key={index}
          percentageCompleted={getHurdlePercentage(hurdle)}
          label={Number.isNaN(hurdle.outcome) ? undefined : String(hurdle.outcome)}
          labelAlignment={index === hurdles.length - 1 ? 'right' : 'right-center'}
        />
      ))}
    </HStack>
  );
}
