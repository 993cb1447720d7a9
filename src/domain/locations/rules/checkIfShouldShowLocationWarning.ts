import type { LocationResult } from '../LocationResult';

/** Some places are easily mistaken for others, or hard to get into: the customer confirms that they mean this one. */
export function checkIfShouldShowLocationWarning(location?: LocationResult): boolean {
  return location?.showWarningDialog ?? false;
}
