/** A phone number without brackets and blanks: "(415) 555-2671" gives "415-555-2671". */
export function minifyPhoneNumber(formattedNumber: string): string {
  const digitGroups = formattedNumber.match(/\d+/g) ?? [];
  return (formattedNumber.trim().startsWith('+') ? '+' : '') + digitGroups.join('-');
}
