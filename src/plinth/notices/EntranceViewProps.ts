import type { RefObject } from 'react';
import type { HostInstance, ViewProps } from 'react-native';

export type EntranceViewProps = ViewProps & {
  ref?: RefObject<HostInstance | null>;
  /** In what the view differs at first from how its style has it. */
  from: {
    opacity?: number;
    /** As CSS has it, such as `translateY(200px)`. */
    transform?: string;
  };
  /** In ms. */
  duration?: number;
  /** The control points of the way. */
  curve?: readonly [number, number, number, number];
};

/** Quadratic, in and out. */
export const ENTRANCE_CURVE = [0.455, 0.03, 0.515, 0.955] as const;
export const ENTRANCE_DURATION = 300;
