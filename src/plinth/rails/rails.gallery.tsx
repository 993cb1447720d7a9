import { StyleSheet, View } from 'react-native';

import { slugify } from '@/common/text/text';

import { Specimen, Specimens } from '../gallery/Specimens';
import { Icon } from '../icons/Icon';
import { Image } from '../images/Image';
import { pictureOf } from '../images/ImageSource';
import { BodyText } from '../text/texts';
import { COLORS } from '../theme/colors';
import { RADIUS } from '../theme/radius';
import { SIZES } from '../theme/sizes';
import { HorizontalScrollRail, type HorizontalScrollRailProps } from './HorizontalScrollRail';
import { SectionHeader } from './SectionHeader';

export const title = 'Rails';

const dishes = ['North Pier', 'Little Anchovy', 'Island Noon', 'Berry Patch', 'Paper Lantern', 'Red Wagon'];

function Dish({ name }: { name: string }) {
  return (
    <View style={styles.card}>
      <Image source={pictureOf(slugify(name))} style={styles.picture} />
      <BodyText size={4}>{name}</BodyText>
    </View>
  );
}

const examples: readonly (HorizontalScrollRailProps & { label: string; dishesCount?: number })[] = [
  {
    label: 'into the padding of its parent, with fading ends',
    heading: 'Order again',
    headerVariation: 'title',
    withoutHeaderBorder: true,
    outerOffset: -SIZES[4],
    scrollGradientOverlayEnabled: true,
  },
  {
    label: 'with count, subtitle and footer',
    heading: 'Rewards',
    headingIcon: 'IconStarStroke',
    count: 6,
    countPosition: 'left',
    subtitle: 'One of them fits into every bag.',
    footerText: 'Rewards can not be combined with a promo code.',
  },
  { label: 'all in view', heading: 'Extras', count: 1, countPosition: 'right', dishesCount: 1 },
  { label: 'on a dark ground', heading: 'Challenges', headerVariation: 'display', headerPalette: 'light' },
];

export default function RailsGallery() {
  return (
    <>
      <Specimens title="Horizontal scroll rail">
        {examples.map(({ label, dishesCount, ...rail }) => (
          <Specimen key={label} label={label} isWide>
            <View style={[styles.band, rail.headerPalette === 'light' && styles.dark]}>
              <HorizontalScrollRail {...rail}>
                {dishes.slice(0, dishesCount).map((name) => (
                  <Dish key={name} name={name} />
                ))}
              </HorizontalScrollRail>
            </View>
          </Specimen>
        ))}
      </Specimens>
      <Specimens title="Section header">
        <Specimen label="on its own" isWide>
          <SectionHeader heading="Payment method">
            <Icon name="IconCreditCard" />
          </SectionHeader>
        </Specimen>
      </Specimens>
    </>
  );
}

const styles = StyleSheet.create({
  band: { padding: SIZES[4], borderRadius: RADIUS.large, overflow: 'hidden', backgroundColor: COLORS.WHITE },
  dark: { backgroundColor: COLORS.FOREST },
  card: { width: 160, gap: SIZES[2], padding: SIZES[3], borderRadius: RADIUS.medium, backgroundColor: COLORS.LINEN },
  picture: { width: '100%', aspectRatio: 1 },
});
