/** What can't be told is 0. */
export function clampPercentage(percentage: number): number {
  return Math.min(100, Math.max(0, percentage || 0));
}
