/** Whether an address is the app's: the installed one's, or that of its browser build on the provider's machine. */
export function isAppAddress(address: string, provider: URL): boolean {
  if (!URL.canParse(address)) return false;
  const { protocol, hostname } = new URL(address);
  return ['ostrel-order:', 'exp:'].includes(protocol) || hostname === provider.hostname;
}
