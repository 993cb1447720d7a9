import type { ViewProps } from 'react-native';

export type SettlingViewProps = ViewProps & { hasArrived: boolean };

/** The turned picture is always large enough to hide its corners. */
export const settling = {
  turn: ['-4deg', '0deg'],
  size: [1.14, 1],
  duration: 2600,
  curve: [0.2, 0.65, 0.2, 1],
} as const;
