import { StyleSheet } from 'react-native';

import { CloudinaryImage, Image } from '@/plinth/images';

import CustomCategoryImage from './custom-category.png';

const SIZE = 120;

/** The dish from the middle of its picture. */
const transformation = [{ crop: 'crop', width: 0.4, height: 0.6 }, { width: SIZE }] as const;

interface MenuTopDownCategoriesItemImageProps {
  source: string;
  categoryId: string;
  /** Dishes that guests put together themselves have a picture of their own. */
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
    // The category's name stands beside it.
    alt: '',
    contentFit: 'contain',
    priority: 'high',
    onLoad: () => onLoad(categoryId),
    style: styles.picture,
  } as const;
  if (isCustomCategory) return <Image {...picture} source={CustomCategoryImage} />;
  return <CloudinaryImage {...picture} baseUrl={source} config={transformation} />;
}

const styles = StyleSheet.create({ picture: { width: SIZE, height: SIZE } });
