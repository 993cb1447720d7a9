/** An address of the app, on one of its sites or under its own scheme, as a path; any other as it is. */
export function formatUniversalURL(url: string, associatedDomains: readonly string[]): string {
  const [, ownPath] = /^ostrel-order:\/*(.*)$/i.exec(url) ?? [];
  if (ownPath !== undefined) return `/${ownPath}`;
  if (!/^https?:/i.test(url) || !URL.canParse(url)) return url;
  const { host, pathname, search, hash } = new URL(url);
  return associatedDomains.includes(host) ? `${pathname}${search}${hash}` : url;
}
