import { HStack } from '../../../stacks/HStack';
import { SIZES } from '../../../theme/sizes';
import { getProgressProps } from './getProgressProps';
import { LoyaltyOfferCardProgressNodeBase } from './LoyaltyOfferCardProgressNodeBase';

export type Hurdle = {
  /** The amounts that are reached and needed, counted from the hurdle before. */
  progress: number;
  goal: number;
  /** What it pays out. */
  outcome: number;
};

export type LoyaltyOfferCardProgressBarHurdleSpendProps = {
  hurdles: readonly Hurdle[];
  percentageCompleted: number;
  accessibilityLabel?: string;
};

export function LoyaltyOfferCardProgressBarHurdleSpend({
  hurdles,
  percentageCompleted,
  accessibilityLabel,
}: LoyaltyOfferCardProgressBarHurdleSpendProps) {
  return (
    <HStack itemsPerRow={hurdles.length} gap={SIZES[1]} {...getProgressProps(percentageCompleted, accessibilityLabel)}>
      {hurdles.map(({ progress, goal, outcome }, index) => (
        <LoyaltyOfferCardProgressNodeBase
          // biome-ignore lint/suspicious/noArrayIndexKey: hurdles have nothing but their place
          key={index}
          percentageCompleted={progress === goal ? 100 : (progress / goal) * 100}
          label={Number.isNaN(outcome) ? undefined : String(outcome)}
          labelAlignment={index === hurdles.length - 1 ? 'right' : 'right-center'}
        />
      ))}
    </HStack>
  );
}
