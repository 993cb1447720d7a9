import type { ComponentProps, ReactNode } from 'react';
import { useIntl } from 'react-intl';
import { Pressable, StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Button, type ButtonProps } from '@/plinth/buttons';
import { CloudinaryImage, Image } from '@/plinth/images';
import { BodyText, type BodyTextProps, DisplayText } from '@/plinth/text';
import { theme } from '@/plinth/theme';
import { focusRing } from '@/plinth/theme/focusRing';

import { MenuCategoryBadge } from '../MenuCategoryBadge';
import CustomCategoryImage from './custom-category.png';

/** The list of categories with which a phone's menu begins, each with a picture. */
export const MenuTopDownCategories = {
  Container: MenuTopDownCategoriesContainer,
  RecentOrdersButton: MenuTopDownCategoriesRecentOrdersButton,
  Item: {
    Pressable: MenuTopDownCategoriesItemPressable,
    Image: MenuTopDownCategoriesItemImage,
    Title: MenuTopDownCategoriesItemTitle,
    Description: MenuTopDownCategoriesItemDescription,
    DetailsContainer: MenuTopDownCategoriesItemDetailsContainer,
  },
};

export function MenuTopDownCategoriesItemDescription(props: BodyTextProps) {
  return <BodyText sizeMatch={['14']} {...props} />;
}

export function MenuTopDownCategoriesItemDetailsContainer({ children }: { children: ReactNode }) {
  return <View style={styles.column}>{children}</View>;
}

/** The list of categories, from top to bottom. */
export function MenuTopDownCategoriesContainer({
  contentContainerStyle,
  ...props
}: ComponentProps<typeof Animated.ScrollView>) {
  const { bottom } = useSafeAreaInsets();
  const paddingBottom = Math.max(bottom, theme.spacing[8]) + (bottom > 0 ? theme.spacing[4] : 0);
  return (
    <Animated.ScrollView {...props} contentContainerStyle={[styles.list, { paddingBottom }, contentContainerStyle]} />
  );
}

export function MenuTopDownCategoriesRecentOrdersButton({ style, ...props }: Omit<ButtonProps, 'children'>) {
  const { formatMessage } = useIntl();
  const label = { id: 'XwJ0Hi', defaultMessage: 'Navigate to "Recent orders + favorites"' };
  return (
    <Button
      palette="kaleLightest"
      size="medium"
      accessibilityLabel={formatMessage(label)}
      {...props}
      style={[styles.middle, style]}
    >
      {formatMessage({ id: 'QGbSWw', defaultMessage: 'Recent orders + favorites' })}
    </Button>
  );
}

interface MenuTopDownCategoriesItemTitleProps {
  badge?: string;
  /** The category's name. */
  children: string;
}

export function MenuTopDownCategoriesItemTitle({ badge, children }: MenuTopDownCategoriesItemTitleProps) {
  return (
    <View style={styles.row}>
      <DisplayText sizeMatch={['24']}>{children}</DisplayText>
      {badge ? <MenuCategoryBadge>{badge}</MenuCategoryBadge> : null}
    </View>
  );
}

type MenuTopDownCategoriesItemPressableProps = Omit<ComponentProps<typeof Pressable>, 'onPress' | 'style'> & {
  categoryId: string;
  onPress: (categoryId: string) => void;
};

export function MenuTopDownCategoriesItemPressable({
  categoryId,
  onPress,
  ...props
}: MenuTopDownCategoriesItemPressableProps) {
  return (
    <Pressable
      role="button"
      {...props}
      onPress={() => onPress(categoryId)}
      style={({ pressed }) => [styles.itemPressableRow, focusRing, pressed && styles.pressed]}
    />
  );
}

const SIZE = 120;

/** Cuts the dish out of the middle of its picture. */
const transformation = [{ crop: 'crop', width: 0.4, height: 0.6 }, { width: SIZE }] as const;

interface MenuTopDownCategoriesItemImageProps {
  source: string;
  categoryId: string;
  /** A category of dishes that guests compose themselves has its own picture. */
  isCustomCategory: boolean;
  onLoad: (categoryId: string) => void;
}

export function MenuTopDownCategoriesItemImage({
  source,
  categoryId,
  isCustomCategory,
  onLoad,
}: MenuTopDownCategoriesItemImageProps) {
  const picture = {
    // The picture needs no text, because the category's name is beside it.
    alt: '',
    contentFit: 'contain',
    priority: 'high',
    onLoad: () => onLoad(categoryId),
    style: styles.picture,
  } as const;
  if (isCustomCategory) return <Image {...picture} source={CustomCategoryImage} />;
  return <CloudinaryImage {...picture} baseUrl={source} config={transformation} />;
}

const styles = StyleSheet.create({
  column: { flex: 1, gap: theme.spacing[1] },
  list: { gap: theme.spacing[4], paddingHorizontal: theme.spacing[4] },
  middle: { alignSelf: 'center' },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: theme.spacing[2] },
  itemPressableRow: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: theme.spacing[4],
    borderRadius: theme.radius.large,
  },
  pressed: { opacity: 0.7 },
  picture: { width: SIZE, height: SIZE },
});
