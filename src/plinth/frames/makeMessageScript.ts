/** For a page in a web view. It may have changed since the app last heard of it, so the page itself looks whose it is. */
export function makeMessageScript(text: string, trustedOrigins: readonly string[]): string {
  return `if (${JSON.stringify(trustedOrigins)}.includes(location.origin)) {
    window.dispatchEvent(new MessageEvent('message', { data: ${JSON.stringify(text)} }));
  }
  true;`;
}
