/**
 * Puts digits into the places that a mask marks with a 9: "1231" in "99/99/9999" gives "12/31". Other characters show
 * once a digit follows them: deleting the last digit takes them along.
 */
export function maskDigits(digits: string, mask: string): string {
  let masked = '';
  let used = 0;
  for (const place of mask) {
    if (used === digits.length) break;
    masked += place === '9' ? digits[used++] : place;
  }
  return masked;
}
