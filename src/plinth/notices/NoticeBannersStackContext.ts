import { createContext } from 'react';

import type { NoticeBannerEntry } from './NoticeBannerEntry';

export type NoticeBannersStackContextValue = {
  /** The newest first. */
  stack: readonly NoticeBannerEntry[];
  /** With `preventDuplicates`, nothing happens while a banner with the same id is on the stack. */
  push: (entry: NoticeBannerEntry, preventDuplicates?: boolean) => void;
  /** Takes the newest banner off, whichever stack view it is meant for. */
  pop: () => void;
  remove: (id: NoticeBannerEntry['id']) => void;
  clear: () => void;
  enable: () => void;
  /** Drops later pushes. What is on the stack stays. */
  disable: () => void;
};

export const NoticeBannersStackContext = createContext<NoticeBannersStackContextValue | null>(null);
