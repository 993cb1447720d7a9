import { type ReactNode, useState } from 'react';

import { makeStackOperations, type StackState } from './makeStackOperations';
import type { NoticeBannerEntry } from './NoticeBannerEntry';
import { NoticeBannersStackContext } from './NoticeBannersStackContext';

export type NoticeBannersStackProviderProps = {
  /** What is on the stack at first, the newest ahead. */
  initialBanners?: readonly NoticeBannerEntry[];
  children?: ReactNode;
};

/** Holds the short messages that any screen may show. */
export function NoticeBannersStackProvider({ initialBanners = [], children }: NoticeBannersStackProviderProps) {
  const [{ stack }, update] = useState<StackState>({ stack: initialBanners, isEnabled: true });
  // Made once: effects may depend on them.
  const [operations] = useState(() => makeStackOperations(update));
  return <NoticeBannersStackContext value={{ stack, ...operations }}>{children}</NoticeBannersStackContext>;
}
