/** Makes a script that posts a message to a web view's page. The page may have changed, so it checks its origin. */
export function makeMessageScript(text: string, trustedOrigins: readonly string[]): string {
  return `if (${JSON.stringify(trustedOrigins)}.includes(location.origin)) {
    window.dispatchEvent(new MessageEvent('message', { data: ${JSON.stringify(text)} }));
  }
  true;`;
}
