import { useEffect, useImperativeHandle, useRef } from 'react';

import { AWS_WAF_CHALLENGE_URL, type FirewallPageProps } from './FirewallPageProps';

type FirewallWindow = Window & { AwsWafIntegration?: { getToken: () => Promise<string> } };

/** Also resolves when the script can't be loaded. */
function loadScript(page: Document): Promise<unknown> {
  const script = page.createElement('script');
  script.src = AWS_WAF_CHALLENGE_URL;
  page.head.append(script);
  return new Promise((resolve) => {
    script.onload = resolve;
    script.onerror = resolve;
  });
}

/**
 * The page in which the firewall's script runs. It has the app's own address, so the app calls the script itself: the
 * Content-Security-Policy of the site may forbid scripts that are written into a page.
 */
export function FirewallPage({ ref, onMessage }: FirewallPageProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const whenLoaded = useRef<Promise<unknown>>(undefined);

  useEffect(() => {
    const page = frame.current?.contentDocument;
    if (!page) return;
    // A page that is opened this way gets the app's address.
    page.open();
    page.write('<!doctype html>');
    page.close();
    whenLoaded.current = loadScript(page);
  }, []);

  useImperativeHandle(ref, () => ({
    async requestToken(request) {
      try {
        // A card that a link brings is redeemed at once, when the firewall's script may still be on its way.
        await whenLoaded.current;
        const page = frame.current?.contentWindow as FirewallWindow | null | undefined;
        if (!page) return;
        // The connection may have failed just as the screen was opened.
        if (!page.AwsWafIntegration) await loadScript(page.document);
        if (!page.AwsWafIntegration) throw new Error("The firewall's script can't be loaded.");
        onMessage({ eventName: 'TOKEN', request, token: await page.AwsWafIntegration.getToken() });
      } catch (error) {
        onMessage({ eventName: 'ERROR', request, error: String(error) });
      }
    },
  }));

  return <iframe ref={frame} title="Firewall" tabIndex={-1} />;
}
