/*
 * Defines the parts of a dish's card as small components and gathers them in one object, from
 * which a screen composes its card. The parts written here keep no state and turn their props into
 * styled text, pictures and views. Footer, button row and details row go through
 * `ProductCardV2Block`, which removes them when they have no children. The heart and the badge are
 * positioned absolutely, so they depend on the view around them for their place and add nothing to
 * the card's height.
 */
import { Children, type ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewProps, type ViewStyle } from 'react-native';

import { Button, type ButtonProps } from '../../buttons/Button';
import { IconLink, type IconLinkProps } from '../../icons/IconLink';
import emptyPlate from '../../illustrations/pictures/Illus-Empty_2.png';
import { FallbackImage, type FallbackImageProps } from '../../images/FallbackImage';
import { WarningChip } from '../../ingredients/WarningChip';
import { BodyText, type BodyTextProps, LabelText, type LabelTextProps } from '../../text/texts';
import { COLORS } from '../../theme/colors';
import { OPACITY } from '../../theme/opacity';
import { RADIUS } from '../../theme/radius';
import { SIZES } from '../../theme/sizes';
import { ProductCardConstants } from '../productCardConstants';
import { getFavoriteLabel } from '../productTexts';
import { ProductCardV2Container } from './ProductCardV2Container';
import {
  ProductCardV2AddToBagIcon,
  ProductCardV2HoverImage,
  ProductCardV2NutritionDataStack,
  ProductCardV2Tag,
} from './ProductCardV2Parts';

/**
 * Must stand above `ProductCardV2`, which reads it while the module loads. The components
 * themselves may come further down because function declarations are hoisted; as `const` arrow
 * functions they would throw here.
 */
export const ProductCardV2NutritionData = {
  Stack: ProductCardV2NutritionDataStack,
  Item: ProductCardV2NutritionDataItem,
};

/** The parts of a dish's card. Place those that the screen needs into the `Container`. */
export const ProductCardV2 = {
  AddToBagButton: ProductCardV2AddToBagButton,
  AddToBagIcon: ProductCardV2AddToBagIcon,
  AddToBagContainer: ProductCardV2AddToBagContainer,
  AllergenNotice: ProductCardV2AllergenNotice,
  ButtonsContainer: ProductCardV2ButtonsContainer,
  Container: ProductCardV2Container,
  Description: ProductCardV2Description,
  FavoriteToggle: ProductCardV2FavoriteToggle,
  Footer: ProductCardV2Footer,
  Heading: ProductCardV2Heading,
  Image: ProductCardV2Image,
  HoverImage: ProductCardV2HoverImage,
  Label: ProductCardV2Label,
  LabelContainer: ProductCardV2LabelContainer,
  Notice: ProductCardV2Notice,
  NutritionData: ProductCardV2NutritionData,
  ProductDetail: ProductCardV2ProductDetail,
  ProductDetailsContainer: ProductCardV2ProductDetailsContainer,
  Tag: ProductCardV2Tag,
  UnavailableLabel: ProductCardV2UnavailableLabel,
};

export function ProductCardV2AddToBagButton(props: ButtonProps) {
  // The props are spread last, so a caller can replace the palette and the size.
  return <Button palette="spinachMuted" size="large" {...props} />;
}

type ProductCardV2AddToBagContainerProps = { style?: StyleProp<ViewStyle>; children?: ReactNode };

/** Places the badge over the bottom right corner of the card, which is its sibling. */
export function ProductCardV2AddToBagContainer({ style, children }: ProductCardV2AddToBagContainerProps) {
  // The caller's `style` comes second and can move the badge. With `box-none` the wrapper lets
  // presses through to what lies beneath, though its children could still take them.
  return <View style={[styles.addToBag, style]}>{children}</View>;
}

export function ProductCardV2AllergenNotice({ children }: { children: ReactNode }) {
  // `alignSelf` in the chip's style keeps it from stretching over the whole width of the column.
  return (
    <WarningChip chipSize="large" chipStyle={styles.allergens} style={styles.allergensText}>
      {children}
    </WarningChip>
  );
}

export function ProductCardV2ButtonsContainer({ children }: { children?: ReactNode }) {
  // Without any button the row goes, and its large top margin with it.
  return <ProductCardV2Block style={styles.buttons}>{children}</ProductCardV2Block>;
}

export function ProductCardV2Description({ children }: { children: ReactNode }) {
  return (
    <BodyText sizeMatch={['16']} style={{ marginBottom: SIZES[1] }}>
      {children}
    </BodyText>
  );
}

/**
 * `name` can't be passed, since `isActive` decides which heart is drawn.
 */
type ProductCardV2FavoriteToggleProps = Omit<IconLinkProps, 'name'> & { isActive?: boolean };

/** A heart in the card's top right corner. */
export function ProductCardV2FavoriteToggle({ isActive = false, ...props }: ProductCardV2FavoriteToggleProps) {
  // The order around the spread matters: a caller may replace the colour and the label, but `name`
  // comes afterwards and so agrees with `isActive`.
  return (
    <View style={styles.favorite}>
      <IconLink
        color={COLORS.KALE}
        accessibilityLabel={getFavoriteLabel(isActive)}
        {...props}
        name={isActive ? 'IconFaveFill' : 'IconFaveStroke'}
      />
    </View>
  );
}

/** The card's footer, which is always at the bottom. */
export function ProductCardV2Footer({ style, children }: { style?: StyleProp<ViewStyle>; children?: ReactNode }) {
  // The `auto` top margin takes up the free height of the column, which pushes the footer down
  // when the card is taller than its content.
  return <ProductCardV2Block style={[styles.footer, style]}>{children}</ProductCardV2Block>;
}

type ProductCardV2HeadingProps = Pick<BodyTextProps, 'children' | 'sizeMatch'>;

export function ProductCardV2Heading({ sizeMatch = ['24'], children }: ProductCardV2HeadingProps) {
  return (
    <BodyText sizeMatch={sizeMatch} bold>
      {children}
    </BodyText>
  );
}

type ProductCardV2ImageProps = Pick<FallbackImageProps, 'alt' | 'priority'> & {
  source: string;
  /** Fades the picture of a dish that can't be had. */
  isUnavailable?: boolean;
};

export function ProductCardV2Image({ source, isUnavailable = false, ...props }: ProductCardV2ImageProps) {
  // `contain` fits the whole picture into the fixed height without cropping. The settings after
  // the spread can't be overridden by a caller.
  return (
    <FallbackImage
      {...props}
      baseUrl={source}
      defaultImage={emptyPlate}
      cloudinaryConfig={ProductCardConstants.IMAGE_TRANSFORM_CONFIG}
      contentFit="contain"
      style={[styles.picture, isUnavailable && styles.faded]}
    />
  );
}

type ProductCardV2LabelProps = Pick<LabelTextProps, 'children' | 'sizeMatch'>;

export function ProductCardV2Label({ sizeMatch = ['14'], children }: ProductCardV2LabelProps) {
  // Large system font settings may enlarge the label by a fifth at most, which keeps it near the
  // height that `labelRoom` reserves.
  return (
    <LabelText sizeMatch={sizeMatch} maxFontSizeMultiplier={1.2}>
      {children}
    </LabelText>
  );
}

/** Keeps its height without a label, so that the names in a row of cards line up. */
export function ProductCardV2LabelContainer({ children }: { children?: ReactNode }) {
  // The height is a minimum, so a taller label still fits by growing the room. A lower one sits at
  // the bottom, next to the heading.
  return <View style={styles.labelRoom}>{children}</View>;
}

type ProductCardV2NoticeProps = Pick<BodyTextProps, 'children' | 'sizeMatch'> & { style?: StyleProp<ViewStyle> };

export function ProductCardV2Notice({ sizeMatch = ['12'], style, children }: ProductCardV2NoticeProps) {
  // `style` reaches the tinted pill, not the text inside it.
  return (
    <View style={[styles.notice, style]}>
      <BodyText sizeMatch={sizeMatch} style={styles.noticeText}>
        {children}
      </BodyText>
    </View>
  );
}

type ProductCardV2NutritionDataItemProps = { value?: string | number; label?: string };

function ProductCardV2NutritionDataItem({ value, label }: ProductCardV2NutritionDataItemProps) {
  // The bold value is nested in the outer text, so both share one line and are cut off together
  // when space runs out. The explicit space is needed because JSX drops the line break between
  // them: 560 and "Cal" read "560 Cal".
  return (
    <View role="listitem" style={styles.nutrient}>
      <BodyText sizeMatch={['12']} numberOfLines={1} style={styles.nutrientText}>
        <BodyText sizeMatch={['12']} bold style={styles.nutrientValue}>
          {value}
        </BodyText>{' '}
        {label}
      </BodyText>
    </View>
  );
}

/**
 * The keys are also the permitted values of `palette`, so a new entry here extends the prop.
 */
const palettes = {
  'light-neutral': { color: COLORS['NEUTRAL_1.5'] },
  'dark-kale': { color: COLORS.DARK_KALE },
} as const;

type ProductCardV2ProductDetailProps = Pick<LabelTextProps, 'children' | 'sizeMatch'> & {
  palette?: keyof typeof palettes;
};

/** A short fact: the price or the calories. */
export function ProductCardV2ProductDetail({
  palette = 'light-neutral',
  sizeMatch = ['14'],
  children,
}: ProductCardV2ProductDetailProps) {
  return (
    <LabelText sizeMatch={sizeMatch} style={palettes[palette]}>
      {children}
    </LabelText>
  );
}

export function ProductCardV2ProductDetailsContainer({ children }: { children?: ReactNode }) {
  // The facts wrap onto further lines when they don't fit side by side.
  return <ProductCardV2Block style={styles.details}>{children}</ProductCardV2Block>;
}

type ProductCardV2UnavailableLabelProps = Pick<BodyTextProps, 'children' | 'sizeMatch'>;

export function ProductCardV2UnavailableLabel({ sizeMatch = ['14'], children }: ProductCardV2UnavailableLabelProps) {
  // Has the same limit on font growth as `ProductCardV2Label`, whose place it can take in the
  // label's room.
  return (
    <BodyText sizeMatch={sizeMatch} maxFontSizeMultiplier={1.2} style={{ color: COLORS.CAUTION }}>
      {children}
    </BodyText>
  );
}

/** A part of the card that disappears with its spacing when it is empty. */
function ProductCardV2Block({ children, ...props }: ViewProps) {
  // `toArray` drops null, undefined and booleans, so a footer whose only child is `{warning ? … :
  // null}` counts as empty. An element counts as content even if it renders nothing itself: a
  // footer around an empty details row stays.
  const isEmpty = Children.toArray(children).length === 0;
  // Renders the original children, as `toArray` would give them different keys.
  return isEmpty ? null : <View {...props}>{children}</View>;
}

/**
 * `favorite` needs its `zIndex` because the heart may be placed before the picture, which would
 * otherwise be drawn over it.
 */
const styles = StyleSheet.create({
  labelRoom: { minHeight: 22, justifyContent: 'flex-end' },
  footer: { width: '100%', gap: SIZES[1], marginTop: 'auto' },
  addToBag: { position: 'absolute', right: SIZES[4], bottom: SIZES[6], pointerEvents: 'box-none' },
  allergens: { alignSelf: 'flex-start', flexShrink: 1, marginTop: SIZES[3] },
  allergensText: { textAlign: 'left' },
  details: {
    width: '100%',
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: SIZES[4],
    marginTop: SIZES[5],
  },
  buttons: {
    width: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: SIZES[2],
    marginTop: SIZES[8],
  },
  favorite: { position: 'absolute', top: SIZES[4], right: SIZES[4], zIndex: 1 },
  nutrient: { flexDirection: 'row' },
  nutrientValue: { color: COLORS.TEXT_COLOR },
  nutrientText: { color: COLORS.CHARCOAL },
  picture: { width: '100%', height: ProductCardConstants.IMAGE_SIZE, borderRadius: RADIUS.medium },
  faded: { opacity: 0.6 },
  notice: {
    alignSelf: 'flex-start',
    gap: SIZES[1],
    paddingVertical: 2,
    paddingHorizontal: SIZES[2],
    borderRadius: RADIUS.xlarge,
    backgroundColor: OPACITY.DARK_KALE.ALMOST_TRANSPARENT,
  },
  noticeText: { color: COLORS.CHARCOAL },
});
