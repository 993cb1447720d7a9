import type { Artwork } from './Drawing';

/** The plainest signs are lines, so that callers can have them finer or bolder. */
export function drawLine(d: string, lineWidth = 1.5): Artwork {
  return { grid: [24, 24], paths: [{ d, lineWidth }] };
}
