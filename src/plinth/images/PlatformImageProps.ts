import type { ImageContentFit, ImageContentPosition } from 'expo-image';
import type { ImageStyle, StyleProp, ViewProps } from 'react-native';

import type { SingleImageSource } from './ImageSource';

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
