import type { PageRegionProps } from './PageRegion';

/** A view with a role would become another element whenever the role changes, and its content would begin anew. */
export function PageRegion({ label, children }: PageRegionProps) {
  return (
    <div {...(label && { role: 'region', 'aria-label': label })} style={{ display: 'contents' }}>
      {children}
    </div>
  );
}
