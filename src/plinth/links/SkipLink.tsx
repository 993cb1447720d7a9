import type { ReactNode, RefObject } from 'react';
import type { HostInstance } from 'react-native';

export type SkipLinkProps = {
  /** Its last control is where the link leads. */
  target: RefObject<HostInstance | null>;
  children: ReactNode;
};

/** A phone has no tab key, so it needs no such link. */
export function SkipLink(_props: SkipLinkProps) {
  return null;
}
