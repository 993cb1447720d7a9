export type { Hurdle } from './offer-card/LoyaltyOfferCard';
export { DefaultImage, DefaultImageLarge, LoyaltyOfferCard } from './offer-card/LoyaltyOfferCard';
export { getFormattedExpirationDate } from './offer-card/LoyaltyOfferCardDetailsModal';
export type { RewardPalette } from './rewards/RewardsRail';
export {
  getRewardIllustrationByPalette,
  type Reward,
  RewardCard,
  type RewardCardProps,
  RewardsRail,
  type RewardsRailProps,
} from './rewards/RewardsRail';
