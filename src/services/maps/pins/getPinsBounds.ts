import type { MapPin } from '../MapPin';
import { checkIfPinHasValidCoordinates } from './checkIfPinHasValidCoordinates';

interface PinsBounds {
  /** Longitude and latitude. */
  ne: [number, number];
  sw: [number, number];
}

/** The corners of the smallest area that holds all pins with a position. */
export function getPinsBounds(pins: readonly MapPin[]): PinsBounds | null {
  const placed = pins.filter(checkIfPinHasValidCoordinates);
  if (placed.length === 0) return null;
  const lngs = placed.map(({ lng }) => lng);
  const lats = placed.map(({ lat }) => lat);
  return { ne: [Math.max(...lngs), Math.max(...lats)], sw: [Math.min(...lngs), Math.min(...lats)] };
}
