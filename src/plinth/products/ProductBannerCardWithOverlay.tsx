/*
 * Draws a banner with a title, a description and one button, and an optional picture under a tint
 * of color. The current breakpoint decides the direction: on the smallest screens the parts form a
 * column with centered texts, and on others a reversed row. The same breakpoint data also chooses
 * the paddings and the size of the button.
 */
import { StyleSheet, View, type ViewProps } from 'react-native';

import { Button, type ButtonProps } from '../buttons/Button';
import { Image } from '../images/Image';
import { BodyText, TitleText } from '../text/texts';
import { COLORS } from '../theme/colors';
import { RADIUS } from '../theme/radius';
import { SIZES } from '../theme/sizes';
import { useResponsive } from '../theme/useResponsive';

export type ProductBannerCardWithOverlayProps = ViewProps & {
  title: string;
  description: string;
  /**
   * Called by the button alone; the rest of the banner doesn't react to presses.
   */
  onCtaPress: () => void;
  ctaLabel?: string;
  ctaPalette?: ButtonProps['palette'];
  /** Disables the button. */
  isDisabled?: boolean;
  /**
   * Without it the tint is left out too, and the texts get the full width.
   */
  backgroundImage?: string;
  /** A color over the picture. */
  backgroundOverlayColor?: string;
  /**
   * Applies to the title and the description. The button takes its colors from `ctaPalette`.
   */
  textColor?: string;
};

/**
 * A banner as wide as the menu, such as the one that invites guests to build a bowl. Its texts are on a plain
 * background. The picture is above them on a phone, and beside them on wider screens.
 */
export function ProductBannerCardWithOverlay({
  title,
  description,
  onCtaPress,
  ctaLabel = 'Get started',
  ctaPalette = 'light',
  isDisabled = false,
  backgroundImage,
  backgroundOverlayColor = 'rgba(0, 0, 0, 0.3)',
  textColor = COLORS.NEUTRAL_7,
  ...props
}: ProductBannerCardWithOverlayProps) {
  const { match, minWidth, currentBreakpoint } = useResponsive();
  const { isXS } = currentBreakpoint;
  const textStyle = [{ color: textColor }, isXS && styles.centredText];
  // The picture comes first in the tree, which puts it on top in a column. `row-reverse` moves it
  // to the right of the texts without a second tree. Its `contentPosition` follows: the bottom
  // edge on a phone and the left edge otherwise are the ones that meet the texts.
  return (
    <View style={[styles.card, !isXS && styles.wideCard, currentBreakpoint.isLG && styles.largeCard]} {...props}>
      {backgroundImage ? (
        <View style={isXS ? styles.pictureAbove : styles.pictureBeside}>
          <Image
            source={backgroundImage}
            alt={title}
            contentPosition={isXS ? 'bottom' : 'left'}
            style={StyleSheet.absoluteFill}
          />
          <View style={[StyleSheet.absoluteFill, styles.overlay, { backgroundColor: backgroundOverlayColor }]} />
        </View>
      ) : null}
      <View style={[styles.content, match([styles.phone, styles.tablet, styles.desktop])]}>
        <TitleText sizeMatch={['40', '48', '56', '64']} style={[styles.title, textStyle]}>
          {title}
        </TitleText>
        <BodyText size={1} style={[isXS ? styles.phoneDescription : styles.description, textStyle]}>
          {description}
        </BodyText>
        <Button
          size={minWidth.isMD ? 'large' : 'medium'}
          palette={ctaPalette}
          rightIcon="IconArrowRight"
          disabled={isDisabled}
          onPress={onCtaPress}
        >
          {ctaLabel}
        </Button>
      </View>
    </View>
  );
}

/**
 * The image is positioned absolutely and gives its box no height, so `pictureAbove` needs a fixed
 * one, while `pictureBeside` is stretched by the row. With a basis of 0 the content grows into
 * what the picture leaves: in a card 1000 wide, 420 go to the picture and 580 to the texts.
 * `overflow` clips the picture to the card's rounded corners.
 */
const styles = StyleSheet.create({
  card: { flex: 1, minHeight: 340, borderRadius: RADIUS.medium, overflow: 'hidden', backgroundColor: COLORS.KALE },
  wideCard: { flexDirection: 'row-reverse' },
  largeCard: { minHeight: 432, borderRadius: RADIUS.large },
  overlay: { pointerEvents: 'none' },
  pictureAbove: { height: 200 },
  pictureBeside: { width: '42%' },
  content: { flexGrow: 1, justifyContent: 'center', alignItems: 'flex-start' },
  phone: { alignItems: 'center', padding: SIZES[6] },
  tablet: { flexBasis: 0, paddingVertical: SIZES[8], paddingHorizontal: SIZES[10] },
  desktop: { flexBasis: 0, paddingVertical: SIZES[10], paddingHorizontal: SIZES[10] },
  title: { marginBottom: SIZES[6] },
  description: { marginBottom: SIZES[6] },
  phoneDescription: { marginBottom: SIZES[4] },
  centredText: { textAlign: 'center' },
});
