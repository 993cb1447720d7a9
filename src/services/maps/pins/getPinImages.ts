import { isSourceList, type SingleImageSource } from '@/plinth/images/ImageSource';

import type { MapPin } from '../MapPin';
import { getPinImageKey, type PinImageKey } from './getPinImageKey';
import { PIN_IMAGES } from './PIN_IMAGES';

/** The map's pictures by key: it has room for one brand, that of the first pin with a picture of its own. */
export function getPinImages(pins: readonly MapPin[]): Partial<Record<PinImageKey, SingleImageSource>> {
  const brand = pins.find((pin) => getPinImageKey(pin) === 'pin-brand')?.brandIconSrc;
  const picture = isSourceList(brand) ? brand[0] : brand;
  return picture === undefined ? PIN_IMAGES : { ...PIN_IMAGES, 'pin-brand': picture };
}
