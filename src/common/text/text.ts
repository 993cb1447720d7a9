export function capitalizeFirstLetter(text: string): string {
  return text.charAt(0).toUpperCase() + text.slice(1);
}

/**
 * Writes the digits of other scripts as 0 to 9. A phone's number pad may write "۱۰۰۱۴" for "10014". Wide digits stay: a
 * Japanese keyboard is still composing them, and would write changed ones twice.
 */
export function writeLatinDigits(text: string): string {
  return text.replace(/(?![０-９])\p{Nd}/gu, (digit) => {
    // Unicode lists the ten digits of a script one after the other.
    const code = digit.codePointAt(0) ?? 0;
    let number = 0;
    while (/\p{Nd}/u.test(String.fromCodePoint(code - number - 1))) number++;
    return String(number % 10);
  });
}

/** How many digits follow the decimal point of a number as it is typed. */
export function getDecimalsPlacesLength(numericText: string): number {
  return numericText.match(/\.(\d+)/)?.[1]?.length ?? 0;
}

/** A phone number without brackets and blanks: "(415) 555-2671" gives "415-555-2671". */
export function minifyPhoneNumber(formattedNumber: string): string {
  const digitGroups = formattedNumber.match(/\d+/g) ?? [];
  return (formattedNumber.trim().startsWith('+') ? '+' : '') + digitGroups.join('-');
}

/** A text as lower-case words joined by hyphens, for ids: "Jalapeño & Lime" gives "jalapeno-lime". */
export function slugify(text: string): string {
  return text
    .normalize('NFD')
    .replace(/[\u0300-\u036f]/g, '')
    .toLowerCase()
    .replace(/[^a-z0-9]+/g, '-')
    .replace(/^-|-$/g, '');
}
