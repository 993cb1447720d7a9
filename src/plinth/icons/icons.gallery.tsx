/*
 * Shows the icon links and all the groups of drawings for checking by eye. The links come from the
 * palette table, each in a normal, a disabled and a loading state. The drawings come from the
 * group objects, each at its default size and at a height of 48. Light ones get a kale ground, so
 * that they stand out.
 */
import { StyleSheet, View } from 'react-native';

import { Specimen, Specimens } from '../gallery/Specimens';
import { COLORS } from '../theme/colors';
import { RADIUS } from '../theme/radius';
import { SIZES } from '../theme/sizes';
import {
  allIcons,
  IconAliases,
  type IconName,
  LoyaltyIcons,
  PaymentIcons,
  StandardIcons,
  UnsortedIcons,
} from './allIcons';
import type { Drawing } from './Drawing';
import { Icon } from './Icon';
import { IconLink, type IconLinkPalette, iconLinkPalettes } from './IconLink';
import { MapIcons } from './MapIcons';
import { MapLocationsIcons } from './MapLocationsIcons';
import { ProgressIcons } from './ProgressIcons';
import { SocialIcons } from './SocialIcons';

export const title = 'Icons';

/**
 * The keys are the headings, in the order shown. A new group must be added here as well as to
 * `allIcons`, because the gallery looks up each name there.
 */
const groups = {
  Standard: StandardIcons,
  'Map locations': MapLocationsIcons,
  Map: MapIcons,
  Payment: PaymentIcons,
  Loyalty: LoyaltyIcons,
  Progress: ProgressIcons,
  Social: SocialIcons,
  Unsorted: UnsortedIcons,
  Aliases: IconAliases,
};

/**
 * Typed as `unknown` so that `includes` accepts whatever colour a drawing has, or none.
 */
const lightColors: readonly unknown[] = [COLORS.WHITE, COLORS.SWEET_CORN];

function isLight(drawing: Drawing): boolean {
  // Looks only at the drawing's overall colour. A plain string has none, and a colour set on a
  // single path, as in the filled bags, doesn't count.
  return typeof drawing !== 'string' && lightColors.includes(drawing.color);
}

/**
 * Kept by hand: a new palette with a pale icon gets no dark ground until it is listed here. The
 * type makes a misspelled or removed name an error.
 */
const darkGrounds: readonly IconLinkPalette[] = [
  'lighter-semi-transparent',
  'cream',
  'oatmeal-semi-transparent',
  'oatmeal-almost-transparent',
  'dark',
  'premium',
];

export default function IconsGallery() {
  // `Object.keys` gives plain strings, so both lists need a cast to get their names' types back.
  return (
    <>
      <Specimens title="Icon link">
        {(Object.keys(iconLinkPalettes) as IconLinkPalette[]).map((palette) => (
          <Specimen key={palette} label={palette}>
            <View style={[styles.ground, darkGrounds.includes(palette) && styles.dark]}>
              <IconLink name="IconHeartStroke" palette={palette} width={40} height={40} aria-label="Favorite" />
              <IconLink name="IconHeartStroke" palette={palette} width={40} height={40} aria-label="Off" disabled />
              <IconLink name="IconHeartStroke" palette={palette} width={40} height={40} aria-label="Busy" isLoading />
            </View>
          </Specimen>
        ))}
      </Specimens>
      {Object.entries(groups).map(([group, drawings]) => (
        <Specimens key={group} title={group}>
          {(Object.keys(drawings) as IconName[]).map((name) => (
            <Specimen key={name} label={name}>
              <View style={[styles.ground, isLight(allIcons[name]) && styles.dark]}>
                <Icon name={name} />
                <Icon name={name} height={48} />
              </View>
            </Specimen>
          ))}
        </Specimens>
      ))}
    </>
  );
}

const styles = StyleSheet.create({
  ground: {
    minWidth: 160,
    minHeight: SIZES[18],
    flexDirection: 'row',
    alignItems: 'center',
    gap: SIZES[4],
    padding: SIZES[3],
    borderRadius: RADIUS.medium,
  },
  dark: { backgroundColor: COLORS.KALE },
});
