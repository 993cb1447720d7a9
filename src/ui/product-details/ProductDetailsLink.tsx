import { type Href, useRouter } from 'expo-router';
import { useState } from 'react';
import { useIntl } from 'react-intl';
import { Pressable, StyleSheet, View } from 'react-native';

import { webOnlyStyles } from '@/device/platform/platform';
import { Icon } from '@/plinth/icons';
import { theme } from '@/plinth/theme';
import { canHover } from '@/plinth/theme/canHover';
import { focusRing } from '@/plinth/theme/focusRing';

interface ProductDetailsLinkProps {
  href: Href;
  /** The dish's name. */
  name: string;
  onPress?: () => void;
}

/** The link from a dish's card to the page about it, in the card's top left corner. */
export function ProductDetailsLink({ href, name, onPress }: ProductDetailsLinkProps) {
  const { formatMessage } = useIntl();
  const router = useRouter();
  const [isHovered, setIsHovered] = useState(false);
  const label = { id: 'LSaPBH', defaultMessage: 'Navigate to "{name}" details screen' };
  return (
    <Pressable
      role="button"
      accessibilityLabel={formatMessage(label, { name })}
      onPress={() => {
        router.navigate(href);
        onPress?.();
      }}
      onHoverIn={() => setIsHovered(canHover)}
      onHoverOut={() => setIsHovered(false)}
      style={({ pressed }) => [styles.button, focusRing, pressed && styles.pressed]}
    >
      <View style={[styles.disc, blur, isHovered && styles.hovered]}>
        <Icon name="IconBook" width={24} height={24} color={theme.colors.KALE} />
      </View>
    </Pressable>
  );
}

const SIZE = 48;

const blur = webOnlyStyles({ backdropFilter: 'blur(8px)', transition: theme.transitions.presets.opacity });

const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    top: theme.spacing[4],
    left: theme.spacing[4],
    zIndex: 2,
    borderRadius: SIZE,
  },
  disc: {
    width: SIZE,
    height: SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: SIZE,
    backgroundColor: theme.colors.OPACITY.CREAM.DARKER,
  },
  hovered: { opacity: 0.8 },
  pressed: { opacity: 0.7 },
});
