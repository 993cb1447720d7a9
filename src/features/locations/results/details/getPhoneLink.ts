/** Calls a number that may lack its country. It is one of the US then, wherever the phone is. */
export function getPhoneLink(phone: string): string {
  const digits = phone.replace(/\D/g, '');
  // No area code begins with a 1: in front of one, it is the country's.
  return phone.trim().startsWith('+') ? `tel:+${digits}` : `tel:+1${digits.replace(/^1/, '')}`;
}
