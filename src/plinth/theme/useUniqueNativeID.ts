import { useId } from 'react';

/** An identifier for references between elements, without blanks. It stays the same while the component is mounted. */
export function useUniqueNativeID(prefix?: string): string {
  const id = useId();
  return prefix ? `${prefix}-${id}` : id;
}
