/** The download link with the advertisement that brought the guest; undefined in the installed app. */
export function getAppsFlyerAppDownloadLink(): string | undefined {
  return undefined;
}
