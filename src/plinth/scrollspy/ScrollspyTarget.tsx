/*
 * Registers a section under its id while it is mounted, and reports it again at each layout, since
 * its place may have changed.
 */
import { type ComponentProps, useEffect, useRef } from 'react';
import { type HostInstance, View } from 'react-native';

import type { ScrollspyState } from './useScrollspy';

export type ScrollspyTargetProps = Omit<ComponentProps<typeof View>, 'ref'> &
  Pick<ScrollspyState, 'measureCoordinates' | 'deregisterTarget'> & {
    targetId: string;
    /** Attributes for the browser's page. */
    dataSet?: Readonly<Record<string, string>>;
  };

/** One section of the list, however deep it stands in it. */
export function ScrollspyTarget({
  targetId,
  measureCoordinates,
  deregisterTarget,
  onLayout,
  ...props
}: ScrollspyTargetProps) {
  const section = useRef<HostInstance>(null);

  // With a new `targetId`, the cleanup removes the old id before the new one is registered. Both
  // functions must keep their identity between renders, or each render would deregister and
  // register the section again.
  useEffect(() => {
    measureCoordinates(targetId, section);
    return () => deregisterTarget(targetId);
  }, [targetId, measureCoordinates, deregisterTarget]);

  return (
    <View
      ref={section}
      onLayout={(event) => {
        measureCoordinates(targetId, section);
        onLayout?.(event);
      }}
      {...props}
    />
  );
}
