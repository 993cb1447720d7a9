/*
 * Renders a whole dish card from one flat set of props: the picture with label and heart, then the
 * name and details, then the price tag and the share button. ProductCard makes a slug from the
 * name for the test IDs, hands the picture's props to the header and passes those it doesn't name
 * on to the texts. The card's own press area is a separate button beneath the content, so the
 * header, the texts and the footer use pointerEvents to let presses through to it.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { slugify } from '@/common/text/text';

import { TagLabel } from '../../buttons/TagLabel';
import { Card, type CardProps } from '../../cards/Card';
import { IconLink } from '../../icons/IconLink';
import emptyPlate from '../../illustrations/pictures/Illus-Empty_2.png';
import { FallbackImage } from '../../images/FallbackImage';
import type { CloudinaryConfig } from '../../images/imageUrls';
import { TagAlert } from '../../tags/TagAlert';
import { BodyText } from '../../text/texts';
import { COLORS } from '../../theme/colors';
import { focusRing } from '../../theme/focusRing';
import { OPACITY } from '../../theme/opacity';
import { RADIUS } from '../../theme/radius';
import { SIZES } from '../../theme/sizes';
import { useResponsive } from '../../theme/useResponsive';
import { ProductIngredientsList, type ProductIngredientsListProps } from '../ProductIngredientsList';
import { ShareIcon } from '../ShareIcon';

/**
 * The slug is left out of the public props, since ProductCard derives it from the name.
 */
export type ProductCardProps = Omit<ProductCardHeaderProps, 'slug'> &
  Omit<ProductCardTextsProps, 'slug'> &
  Pick<CardProps, 'accessibilityLabel' | 'accessibilityHint' | 'accessibilityRole'> & {
    /** Price and calories as formatted texts. */
    price?: string;
    calories?: string;
    /**
     * Comes last in the card, below the row with price and sharing. It isn't wrapped in a view
     * that lets presses through, so it decides itself what a press on it does.
     */
    FooterElement?: ReactNode;
    /**
     * Without it, the card's button is disabled and the card has no hover state, while the heart
     * still works.
     */
    onCardPress?: () => void;
    onShare?: () => void;
  };

/** A complete card of a dish. */
export function ProductCard({
  name,
  label,
  cloudinaryImageSrc,
  favorited,
  isDisabled = false,
  price,
  calories,
  FooterElement,
  accessibilityRole = 'button',
  accessibilityLabel = name,
  accessibilityHint,
  onCardPress,
  onFavorite,
  onShare,
  ...texts
}: ProductCardProps) {
  const padding = useResponsive().match([SIZES[4], SIZES[6]]);
  const slug = slugify(name);
  const priceTag = getPriceTag(price, calories);
  // The press area is rendered before the content, so the heart and the share button lie above it
  // and get their own presses. It has no text inside, which is why its accessibilityLabel falls
  // back to the dish's name.
  return (
    <View testID={`${slug}-product-card`} style={styles.cell}>
      <Card disabled={isDisabled} hasHoverState={Boolean(onCardPress) && !isDisabled} style={{ padding }}>
        {/* This button lies below the card's content, since a button can't contain the heart and the share button. */}
        <Pressable
          {...{ accessibilityRole, accessibilityLabel, accessibilityHint }}
          testID={`${slug}-product-card-pressable`}
          disabled={isDisabled || !onCardPress}
          onPress={onCardPress}
          style={({ pressed }) => [StyleSheet.absoluteFill, styles.target, pressed && styles.pressed]}
        />
        <ProductCardHeader {...{ name, slug, label, cloudinaryImageSrc, favorited, isDisabled, onFavorite }} />
        <ProductCardTexts {...texts} name={name} slug={slug} />
        <View style={styles.footer}>
          {priceTag ? (
            <TagLabel size={2} palette="secondary" testID="product-price">
              {priceTag}
            </TagLabel>
          ) : null}
          <View style={styles.end}>
            <ShareIcon onShare={onShare} />
          </View>
        </View>
        {FooterElement}
      </Card>
    </View>
  );
}

/** Joins price and calories: "$14.95 — 620 cal". When the price is an empty text, the whole tag is empty. */
export function getPriceTag(price: string | undefined, calories: string | undefined): string {
  // The ?? passes over null and undefined but not an empty text: with '' and "620 cal" the
  // condition is '', so the result is ''. With undefined and "620 cal" the condition holds, and
  // the filter drops the missing price, so no dash is left over.
  return (price ?? calories) ? [price, calories].filter(Boolean).join(' — ') : '';
}

type ProductCardHeaderProps = {
  name: string;
  slug: string;
  label?: string;
  cloudinaryImageSrc?: string;
  favorited?: boolean;
  isDisabled?: boolean;
  onFavorite?: () => void;
};

/** The picture, with the label and the heart over it. */
function ProductCardHeader({
  name,
  slug,
  label,
  cloudinaryImageSrc = '',
  favorited = false,
  isDisabled = false,
  onFavorite,
}: ProductCardHeaderProps) {
  // The label is placed absolutely, so the row gets its height from the heart alone. isDisabled
  // changes only the label's palette here; the heart can still be pressed.
  return (
    <View style={styles.header}>
      <View style={styles.row}>
        {label ? (
          <View style={styles.label}>
            <TagLabel size={3} palette={isDisabled ? 'tertiary' : 'primary'}>
              {label}
            </TagLabel>
          </View>
        ) : null}
        {onFavorite && (
          <IconLink
            name={favorited ? 'IconHeartFill' : 'IconHeartStroke'}
            color={COLORS.KALE}
            width={SIZES[6]}
            height={SIZES[6]}
            accessibilityLabel="favorite product"
            testID={`${slug}-product-favorite`}
            onPress={onFavorite}
          />
        )}
      </View>
      <View style={styles.picture}>
        <ProductCardImage baseUrl={cloudinaryImageSrc} aria-label={name} />
      </View>
    </View>
  );
}

/**
 * ProductCardTexts passes the props it doesn't name on to ProductIngredientsList, so a new prop
 * added here has to be taken out there by name.
 */
type ProductCardTextsProps = ProductCardNoticesProps &
  Pick<
    ProductIngredientsListProps,
    'addedIngredients' | 'addedIngredientsLabel' | 'removedIngredients' | 'removedIngredientsLabel'
  > & {
    name: string;
    slug: string;
    description?: string;
    /** The quantity as a formatted text. */
    quantity?: string;
  };

/**
 * Shared by the ingredients, the description and the quantity, so that they change size together.
 */
const TEXT_SIZES = ['14', '16'] as const;

/** The dish's name and details. Presses go through to the card. */
function ProductCardTexts({
  name,
  slug,
  description,
  quantity,
  restrictionNotice,
  unavailableNotice,
  ...changes
}: ProductCardTextsProps) {
  // The name has a size of its own on the smallest breakpoint and uses the size 2 of BodyText on
  // the others.
  const { isXS } = useResponsive().currentBreakpoint;
  // A missing list and an empty one both count as no changes. The result of some is a plain
  // boolean, so the && below can't render a stray 0, which a list's length could.
  const hasChanges = [changes.addedIngredients, changes.removedIngredients].some((list) => list?.length);
  // Each optional part is left out together with its padding when it has nothing to show, and an
  // empty text counts as nothing. Conditions on texts end in null, as a bare && would put the
  // empty text itself into the View.
  return (
    <View style={styles.texts}>
      <BodyText {...(isXS ? { sizeMatch: ['18'] } : { size: 2 })} bold testID={`${slug}-product-name`}>
        {name}
      </BodyText>
      {hasChanges || description ? (
        <View style={styles.block}>
          {hasChanges && (
            <View style={styles.changes}>
              <ProductIngredientsList {...changes} sizeMatch={TEXT_SIZES} />
            </View>
          )}
          {description ? <BodyText sizeMatch={TEXT_SIZES}>{description}</BodyText> : null}
        </View>
      ) : null}
      {quantity ? (
        <BodyText sizeMatch={TEXT_SIZES} style={styles.quantity}>
          {quantity}
        </BodyText>
      ) : null}
      <ProductCardNotices {...{ restrictionNotice, unavailableNotice }} />
    </View>
  );
}

type ProductCardNoticesProps = {
  /** Warns that the dish contains something that the guest avoids. */
  restrictionNotice?: string;
  /** Says that the dish is unavailable. */
  unavailableNotice?: string;
};

function ProductCardNotices({ restrictionNotice, unavailableNotice }: ProductCardNoticesProps) {
  // Without this return, a card without notices would still get the padding above them. One notice
  // is enough to render the group, and the gap only shows between two.
  if (!restrictionNotice && !unavailableNotice) return null;
  return (
    <View style={{ gap: SIZES[2], paddingTop: SIZES[4] }}>
      {restrictionNotice ? <Notice>{restrictionNotice}</Notice> : null}
      {unavailableNotice ? <Notice>{unavailableNotice}</Notice> : null}
    </View>
  );
}

function Notice({ children }: { children: string }) {
  return (
    <TagAlert palette="caution" size="medium">
      {children}
    </TagAlert>
  );
}

/**
 * The order of the steps matters: the crop comes first, and the width of 310 then applies to the
 * cropped picture.
 */
const transformations: CloudinaryConfig = [{ crop: 'crop', height: 0.6, width: 0.4 }, { width: 310 }];

export type ProductCardImageProps = { baseUrl: string; 'aria-label'?: string };

/**
 * The header passes an empty baseUrl when the dish has no picture, and the empty plate is the
 * default image. Spreading the props first keeps the settings below fixed.
 */
export function ProductCardImage(props: ProductCardImageProps) {
  // The height depends on the breakpoint but not on the picture, so cards side by side keep their
  // names level. With "contain", a picture of another shape is fitted in whole instead of being
  // cut.
  const height = useResponsive().match([311, 274]);
  return (
    <FallbackImage
      {...props}
      defaultImage={emptyPlate}
      cloudinaryConfig={transformations}
      resizeMode="contain"
      style={{ width: '100%', height }}
    />
  );
}

/**
 * With box-none a view ignores presses but its children can take them, as the heart and the share
 * button must; with none the children ignore them too. The row's zIndex keeps the label and the
 * heart above the picture, which is rendered later. The footer's automatic top margin takes up
 * spare height, so in a stretched card it moves down.
 */
const styles = StyleSheet.create({
  cell: { position: 'relative', flexGrow: 1 },
  target: { borderRadius: RADIUS.medium, ...focusRing },
  pressed: { backgroundColor: OPACITY.DARK_KALE.ALMOST_TRANSPARENT },
  footer: {
    width: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    marginTop: 'auto',
    paddingTop: SIZES[4],
    pointerEvents: 'box-none',
  },
  end: { marginLeft: 'auto', pointerEvents: 'box-none' },
  header: { width: '100%', alignItems: 'center', marginBottom: SIZES[4], pointerEvents: 'box-none' },
  row: { width: '100%', flexDirection: 'row', justifyContent: 'flex-end', zIndex: 1, pointerEvents: 'box-none' },
  label: { position: 'absolute', top: 0, left: 0, pointerEvents: 'none' },
  picture: { width: '100%', pointerEvents: 'none' },
  texts: { pointerEvents: 'none' },
  block: { paddingTop: SIZES[2] },
  changes: { paddingBottom: SIZES[1] },
  quantity: { paddingTop: SIZES[1] },
});
