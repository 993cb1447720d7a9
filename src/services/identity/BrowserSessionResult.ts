/** How a visit to the identity provider's pages has ended. With "success", it led back to the app, at `url`. */
export interface BrowserSessionResult {
  type: string;
  url?: string;
}
