import { useIsFocused } from 'expo-router';
import { StyleSheet } from 'react-native';

import { useAppState } from '@/device/useAppState';
import type { ProductDetailsCarouselItem } from '@/domain/menu/dishMedia';
import { addHttpsProtocolToURL, ContentfulImage, type ContentfulImageOptions } from '@/plinth/images';
import { useReduceMotionStatus } from '@/plinth/loading';

import { Film } from './Film';

interface SlideMediaProps {
  item: ProductDetailsCarouselItem;
  isActive: boolean;
  /** The size and format of the requested pictures. */
  options: ContentfulImageOptions;
}

/** A slide's picture or video, which fills the slide. */
export function SlideMedia({ item, isActive, options }: SlideMediaProps) {
  const { type, source, staticSource, alt, contentFit } = item;
  const isFocused = useIsFocused();
  // Phones stop a film when the app leaves the front, and don't go on by themselves.
  const isInFront = useAppState() !== 'background';
  const isStill = useReduceMotionStatus() === 'enabled';
  const picture = { options, alt, contentFit, style: styles.picture };
  if (type === 'image') {
    return <ContentfulImage {...picture} baseUrl={source} staticBaseUrl={staticSource} withLoadingSkeleton />;
  }
  const still = staticSource && <ContentfulImage {...picture} baseUrl={staticSource} />;
  if (isStill && still) return still;
  return (
    <Film url={addHttpsProtocolToURL(source)} alt={alt} isActive={isActive && isFocused && isInFront} still={still} />
  );
}

const styles = StyleSheet.create({ picture: { width: '100%', height: '100%' } });
