/**
 * Gives a stored token only if a request can carry it. With a damaged one, browsers refuse to send the request, and
 * phones would send it in vain.
 */
export function getSendable(token: string | null | undefined): string | null {
  return token && /^[\x20-\x7e]+$/.test(token) ? token : null;
}
