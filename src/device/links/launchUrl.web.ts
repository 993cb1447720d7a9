/** A web page opens in a new tab. A call or a message opens in this one, as it would leave an empty tab behind. */
export async function launchUrl(url: string): Promise<void> {
  if (/^https?:/i.test(url)) window.open(url, '_blank', 'noopener');
  else window.location.assign(url);
}
