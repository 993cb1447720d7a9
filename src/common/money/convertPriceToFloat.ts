/** Converts cents to dollars for outside services. Inside the app, money stays in whole cents until it is shown. */
export function convertPriceToFloat(amountInCents: number): number {
  return amountInCents / 100;
}
