import { PixelRatio } from 'react-native';

import { type ImageSource, isSourceList, type SingleImageSource } from './ImageSource';

/** Picks one of a picture's variants, so that no other is downloaded. */
export function getImageForCurrentScreen(source: ImageSource | undefined): SingleImageSource | undefined {
  if (!isSourceList(source)) return source;
  return source[Math.ceil(PixelRatio.get()) - 1] ?? source.at(-1);
}
