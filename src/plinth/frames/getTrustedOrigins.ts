/** Gives the origin of an address; undefined when it has none. */
export function getOrigin(address: string): string | undefined {
  return /^https?:/i.test(address) && URL.canParse(address) ? new URL(address).origin : undefined;
}

/** Gives the origins whose pages may talk with the app. All use the scheme of `source`, so none is unencrypted. */
export function getTrustedOrigins(source: string, allowedHosts: readonly string[] = []): string[] {
  const origin = getOrigin(source);
  if (!origin) return [];
  const { protocol } = new URL(origin);
  return [origin, ...allowedHosts.flatMap((host) => getOrigin(`${protocol}//${host}`) ?? [])];
}
