/** The download link that names the advertisement a guest came by; there is none for somebody who has the app. */
export function getAppsFlyerAppDownloadLink(): string | undefined {
  return undefined;
}
