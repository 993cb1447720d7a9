import { clampPercentage } from './clampPercentage';

export type Hurdle = {
  /** The amounts that are reached and needed, counted from the hurdle before. */
  progress: number;
  goal: number;
  /** What it pays out. */
  outcome: number;
};

export function getHurdlePercentage({ progress, goal }: Pick<Hurdle, 'progress' | 'goal'>): number {
  // Nothing to reach is reached.
  return progress === goal ? 100 : clampPercentage((progress / goal) * 100);
}
