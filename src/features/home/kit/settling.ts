import type { ViewProps } from 'react-native';

export type SettlingViewProps = ViewProps & { hasArrived: boolean };

/** It is large enough from the first moment to the last that no corner of a turned picture shows. */
export const settling = {
  turn: ['-4deg', '0deg'],
  size: [1.14, 1],
  duration: 2600,
  curve: [0.2, 0.65, 0.2, 1],
} as const;
