import type { ImageContentFit, ImageContentPosition } from 'expo-image';
import type { ImageStyle, StyleProp, ViewProps } from 'react-native';

import { getEnvVars } from '@/common/settings/getEnvVars';

/** The props that the phone's image and the browser's both support. */
export type PlatformImageProps = Omit<ViewProps, 'children' | 'style' | 'aria-label' | 'accessibilityLabel'> & {
  style?: StyleProp<ImageStyle>;
  source: SingleImageSource | undefined;
  /** Describes the picture. Without it, screen readers ignore the picture. */
  alt?: string;
  /** How the picture fits its box; by default it covers it. */
  contentFit?: ImageContentFit;
  /** Which part stays visible when the picture is cropped, such as "bottom" or "top left". */
  contentPosition?: Extract<ImageContentPosition, string>;
  /** Draws only the picture's shape, in this color. */
  tintColor?: string;
  priority?: 'low' | 'normal' | 'high';
  /** How long the picture takes to fade in when it arrives, in ms. */
  transition?: number;
  onLoad?: () => void;
  onError?: () => void;
  /** Called after `onLoad` and after `onError`. */
  onLoadEnd?: () => void;
};

/** An address, with further data for the platform's image, such as the picture's size. */
export type ImageSourceRecord = { uri?: string; scale?: number; width?: number; height?: number };

/** A packaged picture, an address or a record. */
export type SingleImageSource = number | string | ImageSourceRecord;

/** One picture, or a list of its versions for screens with pixel ratio 1, 2, … */
export type ImageSource = SingleImageSource | readonly SingleImageSource[];

export function isSourceList(source: ImageSource | undefined): source is readonly SingleImageSource[] {
  return Array.isArray(source);
}

/** The address of a dish's picture in the sandbox, for development. */
export function pictureOf(dish: string): string {
  return new URL(`/pictures/product/${dish}.webp`, getEnvVars().GRAPHQL_ENDPOINT).toString();
}
