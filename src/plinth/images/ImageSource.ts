import type { ImageContentFit, ImageContentPosition } from 'expo-image';
import type { ImageStyle, StyleProp, ViewProps } from 'react-native';

import { getEnvVars } from '@/common/settings/getEnvVars';

/** What the phone's image and the browser's both do. */
export type PlatformImageProps = Omit<ViewProps, 'children' | 'style' | 'aria-label' | 'accessibilityLabel'> & {
  style?: StyleProp<ImageStyle>;
  source: SingleImageSource | undefined;
  /** What the picture shows. Without it, assistive technology passes over the picture. */
  alt?: string;
  /** How the picture fits its box: it covers it, unless told otherwise. */
  contentFit?: ImageContentFit;
  /** The edges that a picture of another shape keeps to, such as "bottom" or "top left". */
  contentPosition?: Extract<ImageContentPosition, string>;
  /** Draws the shape of the picture in one colour. */
  tintColor?: string;
  priority?: 'low' | 'normal' | 'high';
  /** How long the picture takes to fade in when it arrives, in ms. */
  transition?: number;
  onLoad?: () => void;
  onError?: () => void;
  /** After either of the two. */
  onLoadEnd?: () => void;
};

/** An address with what else the platform's image reads, such as the picture's own size. */
export type ImageSourceRecord = { uri?: string; scale?: number; width?: number; height?: number };

/** A packaged picture, an address or a record. */
export type SingleImageSource = number | string | ImageSourceRecord;

/** One picture, or a list of its variants for screens of pixel ratio 1, 2, … */
export type ImageSource = SingleImageSource | readonly SingleImageSource[];

export function isSourceList(source: ImageSource | undefined): source is readonly SingleImageSource[] {
  return Array.isArray(source);
}

/** A dish of the sandbox, which stands beside the order API in development. */
export function pictureOf(dish: string): string {
  return new URL(`/pictures/product/${dish}.webp`, getEnvVars().GRAPHQL_ENDPOINT).toString();
}
