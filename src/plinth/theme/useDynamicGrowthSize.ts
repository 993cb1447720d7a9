import { Dimensions } from 'react-native';

import { LG } from './breakpoints';
import { useWindowReading } from './useWindowReading';

const SMALLEST_WINDOW = 320;

type Growth = {
  /** The width in a window of 320. */
  min: number;
  /** The width in a window of 1440. */
  max: number;
  /** Height by width. */
  aspectRatio: number;
};

const getWindowWidth = () => Dimensions.get('window').width;

/** The size of something that grows with the window's width, at the same rate on the narrowest and the widest. */
export function useDynamicGrowthSize({ min, max, aspectRatio }: Growth): { width: number; height: number } {
  const windowWidth = useWindowReading(getWindowWidth);
  const width = min + ((windowWidth - SMALLEST_WINDOW) * (max - min)) / (LG.MIN - SMALLEST_WINDOW);
  return { width, height: width * aspectRatio };
}
