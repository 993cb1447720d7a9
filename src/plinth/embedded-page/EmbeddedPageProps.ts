import type { RefObject } from 'react';

export interface EmbeddedPageHandle {
  /** Runs a statement in the page. */
  injectJavaScript: (statement: string) => void;
}

export interface EmbeddedPageProps {
  ref: RefObject<EmbeddedPageHandle | null>;
  title: string;
  /** The page's content, and the address that a phone gives it, by which outside services know the site. */
  source: { html: string; baseUrl: string };
  /** Other sites that the page may open. */
  otherOrigins?: readonly string[];
  /** Called with messages of this page only. Other pages and frames may send messages, too. */
  onMessage: (data: string) => void;
}
