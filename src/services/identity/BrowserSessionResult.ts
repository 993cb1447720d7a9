/** How a visit to the identity provider's pages ended: with "success" it led back to the app, at the address. */
export interface BrowserSessionResult {
  type: string;
  url?: string;
}
