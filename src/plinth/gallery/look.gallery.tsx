/*
 * Puts buttons, texts, icons and a drawn picture together into one screen for ordering food, so
 * that their sizes and colors can be judged side by side. The content is fixed: the list of dishes
 * becomes one card each, between a heading with a search field and the bag button. The buttons
 * have no press handlers here.
 */
import { StyleSheet, View } from 'react-native';

import { Button } from '../buttons/Button';
import { ButtonBag } from '../buttons/ButtonBag';
import { TagLabel } from '../buttons/TagLabel';
import { Icon } from '../icons/Icon';
import { BodyText, LabelText, TitleText } from '../text/texts';
import { COLORS } from '../theme/colors';
import { RADIUS } from '../theme/radius';
import { SIZES } from '../theme/sizes';
import { BowlPicture } from './BowlPicture';

export const title = 'A look';

/**
 * `name` is also the React key, so it must differ between dishes. `ground` colors the area behind
 * the drawn bowl, and `isNew` decides about the tag: the first card shows it, the second doesn't.
 */
const dishes = [
  {
    name: 'Harvest bowl',
    price: '$14.95',
    text: 'Roasted sweet potato, apples, wild rice, shredded kale, toasted almonds',
    ground: COLORS.QUINOA,
    isNew: true,
  },
  {
    name: 'Garden plate',
    price: '$13.25',
    text: 'Charred broccoli, squash, basil, white beans, lemon and olive oil',
    ground: COLORS.CUCUMBER,
    isNew: false,
  },
];

/** Shows how the components look together. New ones should fit in here. */
export default function LookGallery() {
  // The tag comes after the picture within the card, because later views are painted over earlier
  // ones.
  return (
    <View style={styles.screen}>
      <View style={styles.heading}>
        <LabelText size={2} style={styles.quiet}>
          Pickup at 12:40
        </LabelText>
        <TitleText size={2} role="heading" aria-level={2}>
          What are you hungry for?
        </TitleText>
      </View>
      <View style={styles.field}>
        <Icon name="IconLocationPin" color={COLORS.CHARCOAL} width={20} height={20} />
        <BodyText sizeMatch={['16']} style={styles.quiet}>
          City or street of a restaurant
        </BodyText>
      </View>
      {dishes.map(({ name, price, text, ground, isNew }) => (
        <View key={name} style={styles.card}>
          <BowlPicture ground={ground} />
          {isNew && (
            <View style={styles.tag}>
              <TagLabel>New</TagLabel>
            </View>
          )}
          <View style={styles.dish}>
            <View style={styles.line}>
              <TitleText sizeMatch={['24']}>{name}</TitleText>
              <BodyText sizeMatch={['16']}>{price}</BodyText>
            </View>
            <BodyText size={4} style={styles.quiet}>
              {text}
            </BodyText>
            <View style={styles.actions}>
              <Button palette="muted">Customize</Button>
              <Button leftIcon="IconPlus">Add</Button>
            </View>
          </View>
        </View>
      ))}
      <ButtonBag bagCount={2} size="large" width="100%">
        View bag
      </ButtonBag>
    </View>
  );
}

/**
 * `maxWidth` keeps the screen as narrow as a phone on a wide page. The card's `overflow` cuts the
 * picture to its round corners, and the tag, being absolute, takes no room and is placed from the
 * card's top left corner. In `line`, the baseline alignment lets the large name and the smaller
 * price stand on one line of text.
 */
const styles = StyleSheet.create({
  screen: { width: '100%', maxWidth: 420, gap: SIZES[6] },
  heading: { gap: SIZES[3] },
  quiet: { color: COLORS.CHARCOAL },
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SIZES[3],
    height: SIZES[14],
    paddingHorizontal: SIZES[4],
    borderRadius: RADIUS.medium,
    backgroundColor: COLORS.WHITE,
  },
  card: { borderRadius: RADIUS.large, overflow: 'hidden', backgroundColor: COLORS.WHITE },
  tag: { position: 'absolute', top: SIZES[4], left: SIZES[4] },
  dish: { gap: SIZES[2], padding: SIZES[5] },
  line: { flexDirection: 'row', alignItems: 'baseline', justifyContent: 'space-between' },
  actions: { flexDirection: 'row', justifyContent: 'space-between', marginTop: SIZES[3] },
});
