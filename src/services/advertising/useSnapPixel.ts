import { type SnapPixel, snapPixel } from './snapPixel';

export function useSnapPixel(): SnapPixel {
  return snapPixel;
}
