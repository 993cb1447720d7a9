/** The origin of an address; nothing for one that has none. */
export function getOrigin(address: string): string | undefined {
  return /^https?:/i.test(address) && URL.canParse(address) ? new URL(address).origin : undefined;
}

/** Whose pages may talk with the app: those beside `source` come under its scheme, so that no open line joins in. */
export function getTrustedOrigins(source: string, allowedHosts: readonly string[] = []): string[] {
  const origin = getOrigin(source);
  if (!origin) return [];
  const { protocol } = new URL(origin);
  return [origin, ...allowedHosts.flatMap((host) => getOrigin(`${protocol}//${host}`) ?? [])];
}
