import type { ViewProps } from 'react-native';

export type Look = {
  opacity?: number;
  backgroundColor?: string;
  translateY?: number;
};

/** An endless motion between two looks, back and forth. */
export type Swing = {
  from: Look;
  to: Look;
  /** The time for one direction, in ms. */
  duration: number;
  /** In ms. With a negative delay, the motion has already begun when it first appears. */
  delay?: number;
  /** The control points of the curve for one direction. The way back mirrors it. */
  curve?: readonly [number, number, number, number];
};

export type SwingingViewProps = ViewProps & { swing: Swing };

export const EASE_IN_OUT = [0.42, 0, 0.58, 1] as const;
