/*
 * Draws the bag link with a badge for the number of things in it; the count picks the icon and the
 * badge, and NavbarCta supplies the hover state.
 */
import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';

import { Icon, type IconName } from '@/plinth/icons';
import { BodyText } from '@/plinth/text';
import { theme } from '@/plinth/theme';

import { messages } from './messages';
import { NavbarCta } from './NavbarCta';

/**
 * Hovering wins over the fill: a full bag under the pointer gets the hover icon.
 */
function getIcon(isFilled: boolean, isHovered = false): IconName {
  if (isHovered) return 'IconBagHover';
  return isFilled ? 'IconBagFillLime' : 'IconBagStroke';
}

export function NavbarBagCta({ count, onPress }: { count: number; onPress: () => void }) {
  const { formatMessage } = useIntl();
  // Keeps the badge away at 0, where the raw count would be rendered as text. Above 9 the badge
  // stays at "9+", so it never needs more than two characters.
  const isFilled = count > 0;
  return (
    <NavbarCta testID="nav-bar.bag" aria-label={formatMessage(messages.bagA11y)} onPress={onPress}>
      {({ hovered }) => (
        <View>
          <Icon name={getIcon(isFilled, hovered)} width={24} height={24} />
          {isFilled && (
            <View style={styles.badge}>
              <BodyText size={5} style={styles.count}>
                {count > 9 ? '9+' : count}
              </BodyText>
            </View>
          )}
        </View>
      )}
    </NavbarCta>
  );
}

const styles = StyleSheet.create({
  badge: { position: 'absolute', left: 0, right: 0, bottom: 1, alignItems: 'center' },
  count: { color: theme.colors.DARK_KALE },
});
