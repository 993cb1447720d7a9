import type { RefObject } from 'react';

import type { ReCaptchaPage } from './useReCaptchaHelpers';

export type ReCaptchaWebViewProps = {
  ref: RefObject<ReCaptchaPage | null>;
  source: { html: string; baseUrl: string };
  /** Gets what the page itself says: other pages and frames may speak up too. */
  onMessage: (data: string) => void;
};
