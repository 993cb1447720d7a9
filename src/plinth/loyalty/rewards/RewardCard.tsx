/*
 * Draws a pressable card for one reward, with its name and, where given, a picture, details and a
 * tag. The palette entry is split: its `card` part goes to `Card` as background and border
 * colours, the rest colours the texts. Selection is passed on twice, as a prop of `Card` and
 * through the props from `getSelectedRowState`.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { TagLabel } from '../../buttons/TagLabel';
import { Card, type CardProps } from '../../cards/Card';
import { Image } from '../../images/Image';
import type { ImageSource } from '../../images/ImageSource';
import { getSelectedRowState } from '../../pickers/getSelectedRowState';
import { BodyText } from '../../text/BodyText';
import { OPACITY } from '../../theme/opacity';
import { RADIUS } from '../../theme/radius';
import { SIZES } from '../../theme/sizes';
import { type RewardPalette, rewardPalettes } from './rewardPalettes';

/**
 * The four omitted props come back in another form: `id` is required, `disabled` is `isDisabled`,
 * `onPress` receives the id, and the children are built here.
 */
export type RewardCardProps = Omit<CardProps, 'id' | 'disabled' | 'onPress' | 'children'> & {
  id: string;
  /** The reward's name. */
  description: string;
  extraDetails?: string;
  tag?: string;
  imageSource?: ImageSource;
  palette?: RewardPalette;
  isDisabled?: boolean;
  /**
   * Gets the card's `id`, so one handler can serve a whole list.
   */
  onPress?: (id: string) => void;
};

/** A reward that a guest can put into their bag. */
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
  // Larger system text makes each line higher, so above a scale of 1.1 the name gets two lines
  // instead of three. At exactly 1.1 it still has three.
  const { fontScale } = useWindowDimensions();
  const { card, name, details } = rewardPalettes[palette];
  // The order of the props matters: `props` follow the defaults and the palette, so a caller can
  // replace the test ID or a colour. Without a handler, `Card` gets `undefined` and not a function
  // that does nothing.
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
 * `disabledText` has to stay last in the style arrays above, or the palette's colour would win.
 */
const styles = StyleSheet.create({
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
  // A disabled card is light, whatever its palette.
  disabledText: { color: OPACITY.DARK_KALE.DARKER },
});
