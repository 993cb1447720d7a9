/*
 * Draws one step as a bar segment that is full or empty, with no state between.
 */
import {
  LoyaltyOfferCardProgressNodeBase,
  type LoyaltyOfferCardProgressNodeBaseProps,
} from './LoyaltyOfferCardProgressNodeBase';

/**
 * Leaves out the accessibility label, which would make the segment a progress bar.
 */
export type LoyaltyOfferCardProgressNodeStepProps = Pick<
  LoyaltyOfferCardProgressNodeBaseProps,
  'label' | 'labelAlignment'
> & { isCompleted: boolean };

export function LoyaltyOfferCardProgressNodeStep({ isCompleted, ...props }: LoyaltyOfferCardProgressNodeStepProps) {
  return <LoyaltyOfferCardProgressNodeBase percentageCompleted={isCompleted ? 100 : 0} {...props} />;
}
