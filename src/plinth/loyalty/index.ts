export { DefaultImage, DefaultImageLarge } from './offer-card/defaultImages';
export { LoyaltyOfferCard } from './offer-card/LoyaltyOfferCard';
export type { Hurdle } from './offer-card/progress/getHurdlePercentage';
export { getRewardIllustrationByPalette } from './rewards/getRewardIllustrationByPalette';
export { RewardCard, type RewardCardProps } from './rewards/RewardCard';
export { type Reward, RewardsRail, type RewardsRailProps } from './rewards/RewardsRail';
export type { RewardPalette } from './rewards/rewardPalettes';
