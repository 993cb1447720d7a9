import type { ViewProps } from 'react-native';

export type SettlingViewProps = ViewProps & { hasArrived: boolean };

/** It is large enough from the first moment to the last that no corner of a turned picture shows. */
export const settling = {
  from: 'rotate(-4deg) scale(1.14)',
  to: 'rotate(0deg) scale(1)',
  duration: 2600,
  curve: [0.2, 0.65, 0.2, 1],
} as const;
