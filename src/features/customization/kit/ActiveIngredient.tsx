/*
 * Draws the building blocks of a row about a selected ingredient, the containers that gather such
 * rows into lists and stacks, and a banner picture. Nothing here keeps state: callers nest the
 * parts themselves, and the remove button reports back with the id it was given. Ingredient
 * pictures go through getIngredientPicture and share its requested width, while the width of a
 * Contentful banner follows the screen. The object of parts can name functions that are declared
 * further down because function declarations are hoisted.
 */
import type { ReactNode } from 'react';
import { useIntl } from 'react-intl';
import { Pressable, StyleSheet, View } from 'react-native';

import { Icon, IconLink, type IconLinkProps, type IconProps } from '@/plinth/icons';
import { ContentfulImage, Image } from '@/plinth/images';
import { HighlightWords } from '@/plinth/links';
import { VStack } from '@/plinth/stacks';
import { BodyText } from '@/plinth/text';
import { OPACITY, theme, useResponsive } from '@/plinth/theme';

import { getIngredientPicture } from '../ingredientPicture';
import defaultBanner from './customization-banner-image.webp';

/**
 * Sets only the size on the screen. getIngredientPicture still requests a width of 230, so a
 * change here doesn't load another file.
 */
const IMAGE_SIZE = 40;
/**
 * Shared by the remove button and the plate behind the plus icon, so that both take up the same
 * square in their rows.
 */
const ICON_CONTAINER_SIZE = 40;
const ICON_SIZE = 24;

/** The parts of a row that shows a selected ingredient, or leads to more ingredients of its group. */
export const CustomizationActiveIngredient = {
  Container: CustomizationActiveIngredientContainer,
  ContentContainer: CustomizationActiveIngredientContentContainer,
  Pressable,
  Image: CustomizationActiveIngredientImage,
  AddMoreTitle: CustomizationActiveIngredientAddMoreTitle,
  Title: CustomizationActiveIngredientTitle,
  RemoveButton: CustomizationActiveIngredientRemoveButton,
  PlusIcon: CustomizationActiveIngredientPlusIcon,
};

function CustomizationActiveIngredientContainer({ children }: { children: ReactNode }) {
  return <View style={styles.row}>{children}</View>;
}

function CustomizationActiveIngredientContentContainer({ children }: { children: ReactNode }) {
  return <View style={styles.content}>{children}</View>;
}

function CustomizationActiveIngredientImage({ url, alt }: { url: string; alt: string }) {
  return <Image source={getIngredientPicture(url)} alt={alt} style={styles.picture} />;
}

interface CustomizationActiveIngredientTitleProps {
  ingredientName: string;
  quantity?: number;
  isSplitPortion?: boolean;
  isHalfPortion?: boolean;
}

/**
 * A half portion wins over the quantity: with isHalfPortion and a quantity of 3 the title reads
 * "Half farro", without a count.
 */
function CustomizationActiveIngredientTitle({
  ingredientName: name,
  quantity = 1,
  isSplitPortion = false,
  isHalfPortion = false,
}: CustomizationActiveIngredientTitleProps) {
  const { formatMessage } = useIntl();
  // The word to highlight is translated apart from the whole title, so its translation has to
  // occur in that of "Half {name}" to be found there.
  const half = {
    text: { id: 'g4K7pK', defaultMessage: 'Half {name}' },
    word: { id: 'CNYj4p', defaultMessage: 'Half' },
  };
  // Counts appear from 2 upwards, and not for split portions: 3 gives "3x", while 1, or 3 with
  // isSplitPortion, gives undefined and leaves the bare name.
  const portions = quantity > 1 && !isSplitPortion ? `${quantity}x` : undefined;
  const counted = portions
    ? formatMessage({ id: 'MJnWgp', defaultMessage: '{quantity} {name}' }, { quantity: portions, name })
    : name;
  return (
    <HighlightWords
      text={isHalfPortion ? formatMessage(half.text, { name }) : counted}
      highlights={isHalfPortion ? [formatMessage(half.word)] : portions ? [portions] : []}
      sizeMatch={['20']}
      style={styles.title}
    />
  );
}

function CustomizationActiveIngredientAddMoreTitle({ groupDisplayName }: { groupDisplayName: string }) {
  const { formatMessage } = useIntl();
  return (
    <BodyText sizeMatch={['20']} style={styles.addMore}>
      {formatMessage({ id: 'IhRfhY', defaultMessage: 'Add {name}' }, { name: groupDisplayName.toLowerCase() })}
    </BodyText>
  );
}

type CustomizationActiveIngredientRemoveButtonProps = Partial<Omit<IconLinkProps, 'onPress'>> & {
  ingredientId: string;
  onPress: (ingredientId: string) => void;
};

function CustomizationActiveIngredientRemoveButton({
  ingredientId,
  onPress,
  ...props
}: CustomizationActiveIngredientRemoveButtonProps) {
  // The caller's props follow the defaults and can replace the icon, its colour or its sizes.
  // onPress comes last and passes the ingredient's id instead of the press event, so one handler
  // can serve many rows.
  return (
    <IconLink
      name="IconClose"
      color={theme.colors.DARK_KALE}
      width={ICON_CONTAINER_SIZE}
      height={ICON_CONTAINER_SIZE}
      iconSize={ICON_SIZE}
      palette="muted"
      {...props}
      onPress={() => onPress(ingredientId)}
    />
  );
}

/**
 * The props reach the icon and not the plate: another width resizes the plus, while the round
 * plate stays 40 wide.
 */
function CustomizationActiveIngredientPlusIcon(props: Partial<IconProps>) {
  return (
    <View style={styles.plate}>
      <Icon name="IconPlus2" color={theme.colors.WHITE} width={ICON_SIZE} height={ICON_SIZE} {...props} />
    </View>
  );
}

export function CustomizationActiveIngredientsList({ children }: { children: ReactNode }) {
  // Needs no gap, because each row brings its own vertical padding.
  return <VStack gap={0}>{children}</VStack>;
}

/** Puts several lists below each other. */
export function CustomizationActiveIngredientsStack({ children }: { children: ReactNode }) {
  return (
    <VStack gap={theme.spacing[8]} hasDivider dividerColor={theme.colors.LIGHT} style={styles.stack}>
      {children}
    </VStack>
  );
}

interface CustomizationBannerImageProps {
  alt: string;
  contentfulImageUrl?: string;
}

/** The brand's picture at the top of a page, or else one of our dishes. */
export function CustomizationBannerImage({ alt, contentfulImageUrl }: CustomizationBannerImageProps) {
  const w = useResponsive().match([420, 720, 1080, 1440]);
  // Both sources share these props, so the banner is cropped alike with either. "cover" cuts off
  // what doesn't fit, and the position keeps the picture's lower edge in view.
  const look = { alt, contentFit: 'cover', contentPosition: 'bottom center', style: styles.banner } as const;
  // A missing or empty address leads to the bundled picture, which ignores the width chosen above.
  return contentfulImageUrl ? (
    <ContentfulImage baseUrl={contentfulImageUrl} options={{ fm: 'webp', fit: 'fill', q: 50, w }} {...look} />
  ) : (
    <Image source={defaultBanner} {...look} />
  );
}

/**
 * The banner takes its height from its parent, so a caller has to place it in a container that has
 * one.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: theme.spacing[2],
    width: '100%',
    paddingVertical: theme.spacing[3],
  },
  content: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: theme.spacing[2] },
  picture: {
    width: IMAGE_SIZE,
    height: IMAGE_SIZE,
    borderRadius: IMAGE_SIZE,
    backgroundColor: OPACITY.DARK_KALE.ALMOST_TRANSPARENT,
    pointerEvents: 'none',
  },
  title: { flexShrink: 1, paddingTop: 2, color: theme.colors.KALE },
  addMore: { color: theme.colors.KALE },
  plate: {
    alignItems: 'center',
    justifyContent: 'center',
    width: ICON_CONTAINER_SIZE,
    height: ICON_CONTAINER_SIZE,
    borderRadius: ICON_CONTAINER_SIZE,
    backgroundColor: theme.colors.SPINACH,
  },
  stack: { paddingVertical: theme.spacing[6] },
  banner: { width: '100%', height: '100%' },
});
