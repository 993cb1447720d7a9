import type { ReactNode } from 'react';

export interface PageRegionProps {
  /** Without a name, it is no region. */
  label?: string;
  children?: ReactNode;
}

/** A named part of a browser's page, which screen readers can jump to. Phones have none. */
export function PageRegion({ children }: PageRegionProps) {
  return children;
}
