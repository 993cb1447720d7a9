/** Pages open beside the app; a call or a message would leave an empty tab behind there. */
export async function launchUrl(url: string): Promise<void> {
  if (/^https?:/i.test(url)) window.open(url, '_blank', 'noopener');
  else window.location.assign(url);
}
