/** The number in a text as it is typed. Nothing yet, or just a sign or a point, is 0; what never gets one is `NaN`. */
export function readNumber(text: string): number {
  if (/^[+-]?\.?$/.test(text)) return 0;
  return /^[+-]?(\d+\.?\d*|\.\d+)(e[+-]?\d+)?$/i.test(text) ? Number(text) : Number.NaN;
}
