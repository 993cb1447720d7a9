/** How many digits follow the decimal point of a number as it is typed. */
export function getDecimalsPlacesLength(numericText: string): number {
  return numericText.match(/\.(\d+)/)?.[1]?.length ?? 0;
}
