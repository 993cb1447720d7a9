import type { ReactNode, RefObject } from 'react';
import type { HostInstance } from 'react-native';

export type SkipLinkProps = {
  /** The list to skip. The link leads to its last control. */
  target: RefObject<HostInstance | null>;
  children: ReactNode;
};

/** Phones have no tab key, so this draws nothing. */
export function SkipLink(_props: SkipLinkProps) {
  return null;
}
