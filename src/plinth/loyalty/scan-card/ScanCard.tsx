/*
 * Draws a panel from parts that the caller puts together as children of the container. The parts
 * share no state: the container does not hand its palette down, so the caller picks text and title
 * colours that suit the ground. ScanCard names its functions before they are declared, which works
 * because function declarations are hoisted; arrow functions in constants would fail as the module
 * loads.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import QRCode from 'react-native-qrcode-svg';

import { logger } from '@/common/logger/logger';

import { Button, type ButtonProps } from '../../buttons/Button';
import { Icon } from '../../icons/Icon';
import { Image } from '../../images/Image';
import type { ImageSource } from '../../images/ImageSource';
import { BodyText, DisplayText, TitleText } from '../../text/texts';
import { COLORS } from '../../theme/colors';
import { OPACITY } from '../../theme/opacity';
import { RADIUS } from '../../theme/radius';
import { SIZES } from '../../theme/sizes';

/** The parts of a tall panel with a code to scan. The code and the button share the height that is left. */
export const ScanCard = {
  Container: ScanCardContainer,
  CardBalance: ScanCardBalance,
  Cta: ScanCardCta,
  Illustration: ScanCardIllustration,
  Text: ScanCardText,
  Title: ScanCardTitle,
  QrCode: ScanCardQrCode,
} as const;

/**
 * Premium is the one ground with a border.
 */
const grounds = {
  quinoa: { backgroundColor: COLORS.QUINOA },
  cucumber: { backgroundColor: COLORS.CUCUMBER },
  kale: { backgroundColor: COLORS.KALE },
  darkGreen: { backgroundColor: COLORS['GREEN_1.5'] },
  premium: { backgroundColor: COLORS.OLIVE, borderWidth: 1, borderColor: COLORS.NEUTRAL_6 },
} as const;

/**
 * The allowed names follow the keys of the grounds, so a new ground needs no change here.
 */
export type ScanCardContainerProps = ViewProps & { palette?: keyof typeof grounds };

export function ScanCardContainer({ palette = 'quinoa', style, ...props }: ScanCardContainerProps) {
  // Later styles win: the palette's ground is laid over the shared card style, and the caller's
  // own style over both. The children arrive with the other props.
  return <View {...props} style={[styles.card, grounds[palette], style]} />;
}

export type ScanCardBalanceProps = {
  cardName: string;
  /** The balance as a formatted text. */
  balance: string;
};

/**
 * Both texts are centred within the block, and the container centres the block itself.
 */
export function ScanCardBalance({ cardName, balance }: ScanCardBalanceProps) {
  return (
    <View style={styles.balanceBlock}>
      <BodyText sizeMatch={['24']} style={styles.name}>
        {cardName}
      </BodyText>
      <TitleText sizeMatch={['40']} style={styles.balance}>
        {balance}
      </TitleText>
    </View>
  );
}

/**
 * Picks just what a caller may set. The size is left out, so the spread below, though it comes
 * after the size, cannot change it in typed code.
 */
export type ScanCardCtaProps = Pick<ButtonProps, 'accessibilityLabel' | 'accessibilityHint' | 'onPress' | 'children'>;

export function ScanCardCta(props: ScanCardCtaProps) {
  return (
    <View style={styles.cta}>
      <Button size="large" {...props} />
    </View>
  );
}

export type ScanCardIllustrationProps = { source: ImageSource; accessibilityLabel?: string };

/**
 * The whole picture is scaled to fit its box without being cropped. The box keeps its height of
 * 160 and gets narrower than 263 only where the panel has less room.
 */
export function ScanCardIllustration({ source, accessibilityLabel }: ScanCardIllustrationProps) {
  return <Image source={source} alt={accessibilityLabel} contentFit="contain" style={styles.illustration} />;
}

/**
 * Text and title each have their own set of colours, so a palette name that suits one may not be
 * allowed for the other, nor for the container.
 */
const textColors = { darkKale: COLORS.DARK_KALE, neutral: COLORS.NEUTRAL_7 } as const;

export type ScanCardTextProps = { palette?: keyof typeof textColors; children?: ReactNode };

export function ScanCardText({ palette = 'darkKale', children }: ScanCardTextProps) {
  return (
    <BodyText sizeMatch={['16']} style={[styles.text, { color: textColors[palette] }]}>
      {children}
    </BodyText>
  );
}

const titleColors = { darkKale: COLORS.DARK_KALE, oatmeal: COLORS.OATMEAL } as const;

export type ScanCardTitleProps = { palette?: keyof typeof titleColors; children?: ReactNode };

/**
 * Screen readers meet the title as a second-level heading. The system's font scaling is capped at
 * 1.5 times, which keeps large type from pushing the other parts out of the panel.
 */
export function ScanCardTitle({ palette = 'darkKale', children }: ScanCardTitleProps) {
  return (
    <DisplayText
      role="heading"
      aria-level={2}
      sizeMatch={['32']}
      maxFontSizeMultiplier={1.5}
      style={[styles.title, { color: titleColors[palette] }]}
    >
      {children}
    </DisplayText>
  );
}

/**
 * The outer width and height of the box, its padding included.
 */
const CODE_SIZE = 200;

/**
 * The room between the box's edge and the code on each side. It is used twice, as the box's
 * padding and in the code's size, and both must agree for the code to fit exactly.
 */
const CODE_PADDING = SIZES[11];

export type ScanCardQrCodeProps = {
  /** The text that the code contains. */
  value: string;
};

/**
 * The hexagon fills the box as a white ground, and the code lies above it with a transparent
 * background, so the white shows between the dark modules. The box is one accessible element with
 * a single label, so that its drawn parts are not read out one by one.
 */
export function ScanCardQrCode({ value }: ScanCardQrCodeProps) {
  return (
    <View accessible role="img" aria-label="QR code" style={styles.codeBox}>
      <View style={styles.hexagon}>
        <Icon name="IconQrCodeHexagon" width="100%" height="100%" color={COLORS.WHITE} />
      </View>
      <View style={styles.code}>
        <QRCode
          value={value}
          size={CODE_SIZE - 2 * CODE_PADDING}
          color={COLORS.BLACK}
          backgroundColor={OPACITY.TRANSPARENT}
          // Without `onError`, a text that is empty or too long for a code would crash the screen.
          onError={(error: unknown) => logger.error(error)}
        />
      </View>
    </View>
  );
}

/**
 * An automatic top margin takes up free height in the column. With both a code and a button, 100
 * px of free height become 50 above each; with a button alone, all 100 go above it. This needs the
 * card's flex: 1, since a card only as tall as its content has nothing to share.
 */
const styles = StyleSheet.create({
  illustration: { width: 263, maxWidth: '100%', height: 160, marginBottom: SIZES[10] },
  cta: { alignItems: 'center', marginTop: 'auto' },
  text: { marginBottom: SIZES[10], textAlign: 'center' },
  card: { flex: 1, alignItems: 'center', padding: SIZES[6], borderRadius: RADIUS.large },
  title: { marginBottom: SIZES[10], textAlign: 'center' },
  balanceBlock: { marginBottom: SIZES[12] },
  name: { marginBottom: SIZES[3], textAlign: 'center' },
  balance: { textAlign: 'center' },
  codeBox: { width: CODE_SIZE, height: CODE_SIZE, marginTop: 'auto', padding: CODE_PADDING, borderRadius: CODE_SIZE },
  hexagon: StyleSheet.absoluteFill,
  code: { zIndex: 1 },
});
