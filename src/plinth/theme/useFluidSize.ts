import { getFluidSize, getWindowGrowth } from './getFluidSize';
import { useWindowReading } from './useWindowReading';

export type FluidSize = (smallest: number, largest: number) => number;

/** Gives a function that finds the size for this window between that of a phone and that of a wide desktop. */
export function useFluidSize(): FluidSize {
  const growth = useWindowReading(getWindowGrowth);
  return (smallest, largest) => getFluidSize(growth, smallest, largest);
}
