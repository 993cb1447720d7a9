/*
 * Draws one progress bar as a row of equal steps, each either full or empty. The row carries the
 * progress role and the percentage, while the segments stay without an accessibility label.
 */
import { HStack } from '../../../stacks/HStack';
import { SIZES } from '../../../theme/sizes';
import { getProgressProps } from './getProgressProps';
import {
  LoyaltyOfferCardProgressNodeBase,
  type LoyaltyOfferCardProgressNodeBaseProps,
} from './LoyaltyOfferCardProgressNodeBase';

type LoyaltyOfferCardProgressBarStepProps = {
  steps: number;
  /**
   * Counts from 1 and is itself completed: 2 of 5 fills the first two segments, and 0 fills none.
   */
  currentStep: number;
  /** The labels of the steps. A step without a label has `undefined`. */
  labels?: readonly (string | undefined)[];
  /**
   * Reaches the screen reader only; the filled segments follow from `currentStep`.
   */
  percentageCompleted: number;
  accessibilityLabel?: string;
};

export function LoyaltyOfferCardProgressBarStep({
  steps,
  currentStep,
  labels,
  percentageCompleted,
  accessibilityLabel,
}: LoyaltyOfferCardProgressBarStepProps) {
  // Starts at 1 to compare directly with `currentStep`. `labels` starts at 0, so step 2 takes
  // `labels[1]`.
  const numbers = Array.from({ length: steps }, (_, index) => index + 1);
  return (
    <HStack itemsPerRow={steps} gap={SIZES[1]} {...getProgressProps(percentageCompleted, accessibilityLabel)}>
      {numbers.map((number) => (
        <LoyaltyOfferCardProgressNodeStep
          key={number}
          isCompleted={number <= currentStep}
          label={labels?.[number - 1]}
          labelAlignment={number === steps ? 'right' : 'right-center'}
        />
      ))}
    </HStack>
  );
}

type LoyaltyOfferCardProgressNodeStepProps = Pick<LoyaltyOfferCardProgressNodeBaseProps, 'label' | 'labelAlignment'> & {
  isCompleted: boolean;
};

export function LoyaltyOfferCardProgressNodeStep({ isCompleted, ...props }: LoyaltyOfferCardProgressNodeStepProps) {
  return <LoyaltyOfferCardProgressNodeBase percentageCompleted={isCompleted ? 100 : 0} {...props} />;
}
