import type { RefObject } from 'react';

export interface EmbeddedPageHandle {
  /** Runs a statement in the page. */
  injectJavaScript: (statement: string) => void;
}

export interface EmbeddedPageProps {
  ref: RefObject<EmbeddedPageHandle | null>;
  title: string;
  /** A phone gives the page the address, by which outside services know the site. */
  source: { html: string; baseUrl: string };
  /** Where else the page may lead. */
  otherOrigins?: readonly string[];
  /** Gets what the page itself says: other pages and frames may speak up too. */
  onMessage: (data: string) => void;
}
