/*
 * Draws a guest's rewards as cards in a horizontal rail. The rail decides in a fixed order:
 * placeholders while loading, nothing for an empty list, otherwise one card for each reward. For
 * each card it works out the selection and the picture and passes them down with the palette's
 * name, which the card uses to look up its colours. A press travels back up as the reward's id;
 * the selection itself belongs to the caller.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { slugify } from '@/common/text/text';

import { TagLabel } from '../../buttons/TagLabel';
import { Card, type CardProps } from '../../cards/Card';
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
import { Image } from '../../images/Image';
import type { ImageSource } from '../../images/ImageSource';
import { LoadingPlaceholder } from '../../loading/LoadingPlaceholder';
import { getSelectedRowState } from '../../pickers/pickerLook';
import { HorizontalScrollRail, type HorizontalScrollRailProps } from '../../rails/HorizontalScrollRail';
import { BodyText } from '../../text/texts';
import { COLORS } from '../../theme/colors';
import { OPACITY } from '../../theme/opacity';
import { RADIUS } from '../../theme/radius';
import { SIZES } from '../../theme/sizes';
import { useResponsive } from '../../theme/useResponsive';

/**
 * Stands apart from the table because `cucumber` reuses its card colours.
 */
const quinoa = {
  card: {
    backgroundColor: COLORS.QUINOA,
    backgroundColorHover: COLORS.QUINOA_HOVER,
    selectedBackgroundColor: COLORS.CUCUMBER,
    selectedBackgroundColorHover: COLORS.CUCUMBER_HOVER,
    selectedBorderColor: COLORS.SPINACH,
  },
  name: { color: COLORS.DARK_KALE },
  details: { color: COLORS.CHARCOAL },
} as const;

/**
 * Selecting a `kale` or `cucumber` card leaves its background as it was, so among these colours
 * only the border shows the selection. `quinoa` changes its background as well.
 */
const rewardPalettes = {
  quinoa,
  kale: {
    card: {
      backgroundColor: COLORS.KALE,
      backgroundColorHover: COLORS.KALE_HOVER,
      selectedBackgroundColor: COLORS.KALE,
      selectedBackgroundColorHover: COLORS.KALE_HOVER,
      selectedBorderColor: COLORS.LIME,
    },
    name: { color: COLORS.LIME },
    details: { color: COLORS.LIME },
  },
  cucumber: {
    card: { ...quinoa.card, backgroundColor: COLORS.CUCUMBER, backgroundColorHover: COLORS.CUCUMBER_HOVER },
    name: { color: COLORS.KALE },
    details: { color: COLORS.KALE },
  },
} as const;

/**
 * Follows the table's keys. `illustrations` is a record over this type, so a new palette does not
 * compile until it has pictures.
 */
export type RewardPalette = keyof typeof rewardPalettes;

export type Reward = {
  /**
   * Serves as the React key and is compared with `selectedRewardId`, so it has to be unique in the
   * list.
   */
  id: string;
  /**
   * Also the card's accessibility label and, as a slug, the end of its test ID.
   */
  name: string;
  extraDetails?: string;
  tag?: string;
  /**
   * Falls back to `quinoa`.
   */
  palette?: RewardPalette;
  isDisabled?: boolean;
};

/**
 * `heading` is left out because `headerText` fills it, and the children are the cards.
 */
export type RewardsRailProps = Omit<HorizontalScrollRailProps, 'children' | 'heading'> & {
  rewards?: readonly Reward[];
  /**
   * An id that matches no reward leaves all cards unselected.
   */
  selectedRewardId?: string;
  /**
   * Wins over `rewards`, even when some are given.
   */
  isLoading?: boolean;
  headerText?: string;
  onPress?: (id: string) => void;
};

/**
 * Used only as keys; the length sets how many placeholders appear.
 */
const placeholders = ['first', 'second', 'third'];

/** A row of the guest's rewards. Without any, nothing is drawn. */
export function RewardsRail({
  rewards = [],
  selectedRewardId,
  isLoading = false,
  headerText,
  subtitle,
  footerText,
  headerVariation,
  withoutHeaderBorder,
  outerOffset = -SIZES[6],
  onPress,
  ...props
}: RewardsRailProps) {
  // Stays above the early returns, since React needs the same hooks in the same order on each
  // render.
  const { match } = useResponsive();
  // Shared by the loading and the loaded rail, so the header does not change when the rewards
  // arrive.
  const header = { heading: headerText, subtitle, headerVariation, withoutHeaderBorder, outerOffset } as const;

  // Has to come before the check for an empty list, or a rail still waiting for its rewards would
  // draw nothing.
  if (isLoading) {
    // This rail stands still: it neither scrolls nor has controls. The remaining `props` are not
    // passed on here, so a caller's `testID` applies only to the loaded rail.
    return (
      <>
        <HorizontalScrollRail {...header} testID="rewards-rail.loading" scrollEnabled={false} showNavControls={false}>
          {placeholders.map((key) => (
            <View key={key} style={styles.slot}>
              <LoadingPlaceholder rowHeight={120} palette="cream" />
            </View>
          ))}
        </HorizontalScrollRail>
        {/* Keeps the space for the footer. */}
        <View style={{ height: match([26, 34]) }} />
      </>
    );
  }

  // The heading goes too, so no title is left above an empty space.
  if (rewards.length === 0) return null;
  // `props` come last, so a caller can override the controls and the position of the count that
  // `match` picks.
  return (
    <HorizontalScrollRail
      {...header}
      footerText={footerText}
      showNavControls={match([false, true])}
      countPosition={match(['right', 'left'])}
      {...props}
    >
      {rewards.map(({ id, name, palette = 'quinoa', ...reward }, index) => {
        // With no `selectedRewardId` this is false for each reward.
        const isSelected = id === selectedRewardId;
        // The default palette is filled in before this point because the card and its picture both
        // need it. `reward` still holds the details, the tag and `isDisabled`. The test ID
        // replaces the card's own: a selected "$5 credit" becomes `reward-card-selected-5-credit`.
        return (
          <View key={id} style={styles.slot}>
            <RewardCard
              {...reward}
              {...{ id, palette, isSelected, onPress }}
              description={name}
              imageSource={getRewardIllustrationByPalette(palette, index)}
              testID={`reward-card-${isSelected ? 'selected-' : ''}${slugify(name)}`}
            />
          </View>
        );
      })}
    </HorizontalScrollRail>
  );
}

/**
 * The length of a list sets when its pictures repeat: after four for `kale`, after three for the
 * others.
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

/** The picture for the reward at this index. Neighbouring rewards get different pictures. */
export function getRewardIllustrationByPalette(palette: RewardPalette, index: number): number | undefined {
  // The rail passes the place among all rewards, so rewards of other palettes move the index on as
  // well.
  const pictures = illustrations[palette];
  // The remainder wraps the index: 5 in a list of three gives 2, the last picture. `Math.abs`
  // keeps a negative index in range, as -4 leaves -1 and becomes 1.
  return pictures[Math.abs(index % pictures.length)];
}

/**
 * `id`, `disabled` and `onPress` are taken out to be declared anew in the card's own form, and the
 * children are built inside.
 */
export type RewardCardProps = Omit<CardProps, 'id' | 'disabled' | 'onPress' | 'children'> & {
  id: string;
  /** The reward's name. */
  description: string;
  extraDetails?: string;
  tag?: string;
  /**
   * Without it the texts take the full width, as no space is kept for a picture.
   */
  imageSource?: ImageSource;
  palette?: RewardPalette;
  /**
   * Passed to `Card` as `disabled`, and darkens the name and the details.
   */
  isDisabled?: boolean;
  /**
   * Called with the card's `id` rather than the press event.
   */
  onPress?: (id: string) => void;
};

/** A reward that the guest can add to the bag. */
export function RewardCard({
  id,
  description,
  extraDetails,
  tag,
  imageSource,
  palette = 'quinoa',
  isSelected = false,
  isDisabled = false,
  onPress,
  style,
  ...props
}: RewardCardProps) {
  // The guest's text size setting. Above 1.1 the name is cut after two lines instead of three,
  // which limits how far enlarged text can stretch the card.
  const { fontScale } = useWindowDimensions();
  // `card` is spread onto `Card` as props, while `name` and `details` are text styles.
  const { card, name, details } = rewardPalettes[palette];
  // `props` have to follow the defaults, since the rail replaces the `testID` through them. The
  // selection cannot be overridden that way, because `isSelected` is already taken out of `props`.
  return (
    <Card
      testID={`ot-add-on-card-${id}`}
      accessibilityLabel={description}
      accessibilityRole="button"
      {...getSelectedRowState(isSelected)}
      isSelected={isSelected}
      disabled={isDisabled}
      onPress={onPress && (() => onPress(id))}
      {...card}
      {...props}
      style={[styles.card, style]}
    >
      <View style={styles.row}>
        {imageSource ? <Image source={imageSource} alt="" style={styles.picture} /> : null}
        <View style={styles.info}>
          <View style={styles.texts}>
            <BodyText
              sizeMatch={['16']}
              numberOfLines={fontScale > 1.1 ? 2 : 3}
              style={[name, isDisabled && styles.disabledText]}
            >
              {description}
            </BodyText>
            {extraDetails ? (
              <BodyText size={5} style={[styles.details, details, isDisabled && styles.disabledText]}>
                {extraDetails}
              </BodyText>
            ) : null}
          </View>
          {tag ? (
            <TagLabel palette="kiwi" sizeMatch={['10']}>
              {tag}
            </TagLabel>
          ) : null}
        </View>
      </View>
    </Card>
  );
}

/**
 * The slot, the card and the loading placeholder share the height of 120, and the slot's width is
 * the same in both states, so the row keeps its measure when short cards replace the placeholders.
 */
const styles = StyleSheet.create({
  slot: { flex: 1, width: 310, minHeight: 120, marginVertical: SIZES[1] },
  card: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 120,
    paddingHorizontal: SIZES[4],
    borderRadius: RADIUS.large,
  },
  row: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', columnGap: SIZES[4] },
  picture: { width: 80, height: 80 },
  info: { flex: 1, alignItems: 'flex-start', rowGap: SIZES[4], paddingVertical: SIZES[4] },
  texts: { rowGap: SIZES[1] },
  details: { textTransform: 'uppercase' },
  // A disabled card is light in every palette, so its text has to be dark.
  disabledText: { color: OPACITY.DARK_KALE.DARKER },
});
