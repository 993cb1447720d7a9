/*
 * Shows a menu whose category links and scrolled sections are joined by `useScrollspy`. Pressing a
 * link calls `spy.scrollTo` with its id, and scrolling the list updates `spy.activeTargetId`; both
 * ways, the matching link is then drawn as active. Each `Menu` calls the hook itself, so the two
 * specimens scroll independently.
 */
import { StyleSheet, View } from 'react-native';

import { slugify } from '@/common/text/text';

import { Specimen, Specimens } from '../gallery/Specimens';
import { Image } from '../images/Image';
import { pictureOf } from '../images/ImageSource';
import { BodyText, TitleText } from '../text/texts';
import { COLORS } from '../theme/colors';
import { RADIUS } from '../theme/radius';
import { SIZES } from '../theme/sizes';
import { Scrollspy, useScrollspy } from './Scrollspy';

export const title = 'Scrollspy';

/**
 * An `id` ties a link to its section and is also the React key of both, so it must be unique. Dish
 * names are keys within their section, and their slugs choose the pictures. The sections differ in
 * length, from four dishes down to one, so short ones near the end are covered too.
 */
const menu = [
  { id: 'seasonal', name: 'Seasonal', dishes: ['Orchard Frost', 'Ember and Root', 'Winter Citrus and Salmon'] },
  { id: 'salads', name: 'Salads', dishes: ['North Pier', 'Little Anchovy', 'Lazy Sunday Garden', 'Island Noon'] },
  { id: 'warm-bowls', name: 'Warm Bowls', dishes: ['Copper Kettle', 'Harbor Rice', 'Good Neighbor'] },
  { id: 'plates', name: 'Protein Plates', dishes: ['Sunday Chicken', 'Steak and Garden'] },
  { id: 'create-your-own', name: 'Create Your Own', dishes: ['Your Bowl', 'Your Plate'] },
  { id: 'sides', name: 'Sides', dishes: ['Blistered Broccoli', 'Slow Tomato Soup'] },
  { id: 'drinks', name: 'Drinks', dishes: ['Sea Salt Chocolate Cookie'] },
];

function Menu({ defaultTargetId }: { defaultTargetId?: string }) {
  const spy = useScrollspy({ defaultTargetId });
  // Every target's effect depends on these two. The hook creates them once and keeps them in
  // state, so a change of the active link doesn't register all sections again.
  const { measureCoordinates, deregisterTarget } = spy;
  // The list needs both size handlers: the farthest scroll offset is the content's height less the
  // view's. Without the content's height it would stay 0, which counts as everything being in
  // view, and scrolling would no longer change the active link.
  return (
    <View style={styles.screen}>
      <View style={styles.strip}>
        <Scrollspy.Nav ref={spy.navScrollViewRef} stagePadding={SIZES[4]}>
          {menu.map(({ id, name }) => (
            <Scrollspy.NavItem
              key={id}
              targetId={id}
              isActive={id === spy.activeTargetId}
              navScrollViewRef={spy.navScrollViewRef}
              onPress={spy.scrollTo}
              accessibilityLabel={`Scroll to the "${name}" category`}
            >
              {name}
            </Scrollspy.NavItem>
          ))}
        </Scrollspy.Nav>
      </View>
      <Scrollspy.ScrollView
        ref={spy.scrollViewRef}
        onLayout={spy.onScrollViewLayout}
        onContentSizeChange={spy.onScrollViewContentSizeChange}
        contentContainerStyle={styles.list}
      >
        {menu.map(({ id, name, dishes }) => (
          <Scrollspy.Target key={id} targetId={id} {...{ measureCoordinates, deregisterTarget }} style={styles.section}>
            <TitleText sizeMatch={['32']} role="heading">
              {name}
            </TitleText>
            {dishes.map((dish) => (
              <View key={dish} style={styles.dish}>
                <Image source={pictureOf(slugify(dish))} style={styles.picture} />
                <BodyText>{dish}</BodyText>
              </View>
            ))}
          </Scrollspy.Target>
        ))}
      </Scrollspy.ScrollView>
    </View>
  );
}

/**
 * Without a default, the first measurement at offset 0 makes "seasonal" active. With "sides", that
 * link is active from the first render, and the list jumps there without animation once its
 * sections are measured.
 */
export default function ScrollspyGallery() {
  return (
    <Specimens title="Menu">
      <Specimen label="press a category, or scroll the list">
        <Menu />
      </Specimen>
      <Specimen label="starts with the sides">
        <Menu defaultTargetId="sides" />
      </Specimen>
    </Specimens>
  );
}

/**
 * The fixed height makes the list scroll inside the specimen: the 17 pictures alone take 17 × 88 =
 * 1496 px, against 640 px for the whole screen.
 */
const styles = StyleSheet.create({
  screen: {
    width: 358,
    maxWidth: '100%',
    height: 640,
    overflow: 'hidden',
    borderRadius: RADIUS.large,
    backgroundColor: COLORS.WHITE,
  },
  strip: { paddingVertical: SIZES[3], borderBottomWidth: 1, borderBottomColor: COLORS.LIGHT },
  list: { padding: SIZES[4], gap: SIZES[8] },
  section: { gap: SIZES[4] },
  dish: { flexDirection: 'row', alignItems: 'center', gap: SIZES[4] },
  picture: { width: 88, height: 88, borderRadius: RADIUS.medium },
});
