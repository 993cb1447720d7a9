import type { ViewProps } from 'react-native';

export type Look = {
  opacity?: number;
  backgroundColor?: string;
  translateY?: number;
};

/** An endless motion between two looks, there and back again. */
export type Swing = {
  from: Look;
  to: Look;
  /** One way, in ms. */
  duration: number;
  /** In ms; below zero the motion is already under way when it first shows. */
  delay?: number;
  /** The control points of the way there; the way back is its mirror image. */
  curve?: readonly [number, number, number, number];
};

export type SwingingViewProps = ViewProps & { swing: Swing };

export const EASE_IN_OUT = [0.42, 0, 0.58, 1] as const;
