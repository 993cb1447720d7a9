/** Limits a percentage to 0 to 100. An invalid one counts as 0. */
export function clampPercentage(percentage: number): number {
  return Math.min(100, Math.max(0, percentage || 0));
}
