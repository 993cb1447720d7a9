import { Link, type LinkProps } from 'expo-router';
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { webOnlyStyles } from '@/device/platform/webOnlyStyles';

import type { UiEventState } from '../../buttons/isPressy';
import { COLORS } from '../../theme/colors';
import { OPACITY } from '../../theme/opacity';
import { RADIUS } from '../../theme/radius';
import { SIZES } from '../../theme/sizes';
import { TRANSITIONS } from '../../theme/transitions';

export type GiftCardOrderCardLinkProps = Omit<LinkProps, 'asChild' | 'children' | 'style'> & {
  style?: StyleProp<ViewStyle>;
};

/** Covers the whole row and a little more. */
export function GiftCardOrderCardLink({ style, ...props }: GiftCardOrderCardLinkProps) {
  return (
    <Link {...props} asChild>
      {/* The router takes neither a list of styles nor a function: what answers to the pointer is a view of its own. */}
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
  link: { position: 'absolute', inset: -SIZES[2], borderRadius: RADIUS.medium },
  ground: { flex: 1, borderRadius: RADIUS.medium },
  touched: { backgroundColor: OPACITY.DARK_KALE.ALMOST_TRANSPARENT },
});
