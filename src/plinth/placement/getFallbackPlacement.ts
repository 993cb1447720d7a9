/*
 * Gives the side across the trigger, so applying it twice returns the first side.
 */
import type { Placement } from './Placement';

const opposites: Readonly<Record<Placement, Placement>> = {
  top: 'bottom',
  bottom: 'top',
  right: 'left',
  left: 'right',
};

export function getFallbackPlacement(placement: Placement): Placement {
  return opposites[placement];
}
