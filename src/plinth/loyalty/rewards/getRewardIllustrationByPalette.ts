/*
 * Picks a bundled picture for a reward from its palette and its place in a list. Every palette has
 * its own short list of pictures, and the place wraps around within that list.
 */
import IllusBerry from '../../illustrations/pictures/Illus-Berry.png';
import IllusCredit_1 from '../../illustrations/pictures/Illus-Credit_1.png';
import IllusEmpty_1 from '../../illustrations/pictures/Illus-Empty_1.png';
import IllusFlower from '../../illustrations/pictures/Illus-Flower.png';
import IllusMushroom from '../../illustrations/pictures/Illus-mushroom.png';
import IllusRewardCardCarrotPremium from '../../illustrations/pictures/Illus-RewardCard_Carrot_Premium.png';
import IllusRewardCardMushroomPremium from '../../illustrations/pictures/Illus-RewardCard_Mushroom_Premium.png';
import IllusRewardCardPeasPremium from '../../illustrations/pictures/Illus-RewardCard_Peas_Premium.png';
import IllusRewardCardTomatoPremium from '../../illustrations/pictures/Illus-RewardCard_Tomato_Premium.png';
import IllusSprout from '../../illustrations/pictures/Illus-Sprout.png';
import type { RewardPalette } from './rewardPalettes';

/**
 * The bundler turns an imported picture into a numeric asset id, hence the numbers. Neighbours of
 * one palette differ only while its list holds at least two pictures.
 */
const illustrations: Readonly<Record<RewardPalette, readonly number[]>> = {
  quinoa: [IllusBerry, IllusFlower, IllusSprout],
  kale: [
    IllusRewardCardCarrotPremium,
    IllusRewardCardPeasPremium,
    IllusRewardCardMushroomPremium,
    IllusRewardCardTomatoPremium,
  ],
  cucumber: [IllusCredit_1, IllusEmpty_1, IllusMushroom],
};

/** A picture for the reward at a place in a list: neighbours get different ones. */
export function getRewardIllustrationByPalette(palette: RewardPalette, index: number): number | undefined {
  const pictures = illustrations[palette];
  // With the four kale pictures, index 5 gives 5 % 4 = 1, the peas. The remainder of a negative
  // index is negative or zero, so Math.abs brings it back into range: -5 also gives 1.
  return pictures[Math.abs(index % pictures.length)];
}
