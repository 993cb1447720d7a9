import { Dimensions } from 'react-native';

import { getFluidSize, getWindowGrowth, LG, XS } from './breakpoints';
import { useWindowReading } from './useWindowReading';

type FluidSize = (smallest: number, largest: number) => number;

/** Gives a function that returns the size for this window, between a phone's and a wide desktop's. */
export function useFluidSize(): FluidSize {
  const growth = useWindowReading(getWindowGrowth);
  return (smallest, largest) => getFluidSize(growth, smallest, largest);
}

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

/** The size of an element that grows with the window's width at a constant rate. */
export function useDynamicGrowthSize({ min, max, aspectRatio }: Growth): { width: number; height: number } {
  const windowWidth = useWindowReading(getWindowWidth);
  const width = min + ((windowWidth - SMALLEST_WINDOW) * (max - min)) / (LG.MIN - SMALLEST_WINDOW);
  return { width, height: width * aspectRatio };
}

export function useResponsiveGutterSpacing(): number {
  return useFluidSize()(XS.GUTTER, LG.GUTTER);
}
