import type { RefObject } from 'react';
import type { HostInstance, ViewProps } from 'react-native';

export type EntranceViewProps = ViewProps & {
  ref?: RefObject<HostInstance | null>;
  /** The start of the animation, where it differs from the view's own style. */
  from: {
    opacity?: number;
    /** A CSS value such as `translateY(200px)`. */
    transform?: string;
  };
  /** The duration in ms. */
  duration?: number;
  /** The control points of the animation's curve. */
  curve?: readonly [number, number, number, number];
};

/** This curve is quadratic, in and out. */
export const ENTRANCE_CURVE = [0.455, 0.03, 0.515, 0.955] as const;
export const ENTRANCE_DURATION = 300;
