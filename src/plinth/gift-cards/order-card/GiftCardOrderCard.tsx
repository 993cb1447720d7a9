import { Link, type LinkProps } from 'expo-router';
import { Pressable, type StyleProp, StyleSheet, View, type ViewProps, type ViewStyle } from 'react-native';

import { webOnlyStyles } from '@/device/platform/platform';

import type { UiEventState } from '../../buttons/isPressy';
import { Icon } from '../../icons/Icon';
import { BodyText, type BodyTextProps } from '../../text/texts';
import { COLORS } from '../../theme/colors';
import { OPACITY } from '../../theme/opacity';
import { RADIUS } from '../../theme/radius';
import { SIZES } from '../../theme/sizes';
import { TRANSITIONS } from '../../theme/transitions';

/** The parts of a row for a bought gift card. The link comes first, and the container with the texts lies over it. */
export const GiftCardOrderCard = {
  Container: GiftCardOrderCardContainer,
  ContentContainer: GiftCardOrderCardContentContainer,
  ExtraDetailsContainer: GiftCardOrderCardExtraDetailsContainer,
  Link: GiftCardOrderCardLink,
  Icon: GiftCardOrderCardIcon,
  Text: GiftCardOrderCardText,
} as const;

function GiftCardOrderCardExtraDetailsContainer({ style, ...props }: ViewProps) {
  return <View {...props} style={[styles.column, style]} />;
}

function GiftCardOrderCardContentContainer({ style, ...props }: ViewProps) {
  return <View {...props} style={[styles.content, style]} />;
}

function GiftCardOrderCardIcon() {
  return <Icon name="IconPromo" style={styles.icon} />;
}

/** Lies over the row's link, and lets presses through to it. */
function GiftCardOrderCardContainer({ style, ...props }: ViewProps) {
  return <View {...props} style={[styles.row, style]} />;
}

type GiftCardOrderCardTextProps = BodyTextProps & { isBold?: boolean };

function GiftCardOrderCardText({ isBold = false, style, ...props }: GiftCardOrderCardTextProps) {
  return (
    <BodyText
      sizeMatch={['12', '16']}
      maxFontSizeMultiplier={1.3}
      bold={isBold}
      {...props}
      style={[!isBold && styles.quiet, style]}
    />
  );
}

type GiftCardOrderCardLinkProps = Omit<LinkProps, 'asChild' | 'children' | 'style'> & {
  style?: StyleProp<ViewStyle>;
};

/** The link, which covers the whole row and a little more. */
function GiftCardOrderCardLink({ style, ...props }: GiftCardOrderCardLinkProps) {
  return (
    <Link {...props} asChild>
      {/* The router's link accepts neither a list of styles nor a function, so a view inside reacts to the pointer. */}
      <Pressable style={StyleSheet.flatten([styles.link, outline, style])}>
        {({ hovered, pressed }: UiEventState) => (
          <View style={[styles.ground, colorTransition, (hovered || pressed) && styles.touched]} />
        )}
      </Pressable>
    </Link>
  );
}

const outline = webOnlyStyles({ outlineColor: COLORS.GRAY, outlineOffset: 4, outlineWidth: 2 });

const colorTransition = webOnlyStyles({ transition: TRANSITIONS.presets.colors });

const styles = StyleSheet.create({
  column: { alignItems: 'flex-end' },
  content: { flex: 1 },
  icon: { alignSelf: 'center' },
  row: { flexDirection: 'row', columnGap: SIZES[4], paddingVertical: SIZES[2], pointerEvents: 'none' },
  quiet: { color: COLORS.CHARCOAL },
  link: { position: 'absolute', inset: -SIZES[2], borderRadius: RADIUS.medium },
  ground: { flex: 1, borderRadius: RADIUS.medium },
  touched: { backgroundColor: OPACITY.DARK_KALE.ALMOST_TRANSPARENT },
});
