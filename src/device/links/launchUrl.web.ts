/** A web page opens in a new tab. A call or a message opens in this one, as it would leave an empty tab behind. */
export async function launchUrl(url: string): Promise<void> {
  const page = /^https?:/i.test(url) ? window.open(url, '_blank') : null;
  // The page must not reach back. The option for that would hide whether a tab has opened: the browser inside another
  // app may have none.
  if (page) page.opener = null;
  else window.location.assign(url);
}
