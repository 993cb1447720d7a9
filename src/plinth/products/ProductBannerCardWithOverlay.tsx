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
  onCtaPress: () => void;
  ctaLabel?: string;
  ctaPalette?: ButtonProps['palette'];
  /** Of the button. */
  isDisabled?: boolean;
  backgroundImage?: string;
  /** Lies over the picture, so that the texts can be read. */
  backgroundOverlayColor?: string;
  textColor?: string;
};

/** An invitation as wide as the menu, such as to build a bowl of one's own. */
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
  return (
    <View style={[styles.card, currentBreakpoint.isLG && styles.largeCard]} {...props}>
      {backgroundImage ? (
        <>
          <Image source={backgroundImage} alt={title} style={StyleSheet.absoluteFill} />
          <View style={[StyleSheet.absoluteFill, styles.overlay, { backgroundColor: backgroundOverlayColor }]} />
        </>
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

const styles = StyleSheet.create({
  card: { flex: 1, minHeight: 340, borderRadius: RADIUS.medium, overflow: 'hidden', backgroundColor: COLORS.KALE },
  largeCard: { minHeight: 432, borderRadius: RADIUS.large },
  overlay: { pointerEvents: 'none' },
  content: { flexGrow: 1, justifyContent: 'center', alignItems: 'flex-start' },
  phone: { alignItems: 'center', padding: SIZES[6] },
  tablet: { paddingVertical: SIZES[8], paddingHorizontal: SIZES[16] },
  desktop: { paddingVertical: SIZES[10], paddingHorizontal: SIZES[30] },
  title: { marginBottom: SIZES[6] },
  description: { marginBottom: SIZES[6] },
  phoneDescription: { marginBottom: SIZES[4] },
  centredText: { textAlign: 'center' },
});
