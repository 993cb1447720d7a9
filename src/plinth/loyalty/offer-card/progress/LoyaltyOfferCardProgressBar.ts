import { LoyaltyOfferCardProgressBarContainer } from './LoyaltyOfferCardProgressBarContainer';
import { LoyaltyOfferCardProgressBarHurdleSpend } from './LoyaltyOfferCardProgressBarHurdleSpend';
import { LoyaltyOfferCardProgressBarStep } from './LoyaltyOfferCardProgressBarStep';
import { LoyaltyOfferCardProgressNodeBase } from './LoyaltyOfferCardProgressNodeBase';

/** How far a guest has come: with an amount, in steps, or over hurdles that each pay something out. */
export const LoyaltyOfferCardProgressBar = {
  Container: LoyaltyOfferCardProgressBarContainer,
  Spend: LoyaltyOfferCardProgressNodeBase,
  Step: LoyaltyOfferCardProgressBarStep,
  HurdleSpend: LoyaltyOfferCardProgressBarHurdleSpend,
} as const;
