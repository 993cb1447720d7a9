/** The content service gives addresses without a scheme, which a phone can't open. */
export function addHttpsProtocolToURL(url: string): string {
  return url.startsWith('//') ? `https:${url}` : url;
}
