export function clampPercentage(percentage: number): number {
  // An amount of nothing out of nothing is no number.
  return Math.min(100, Math.max(0, percentage || 0));
}

/** Makes a view a progress bar for assistive technology. */
export function getProgressProps(percentage: number, accessibilityLabel: string | undefined) {
  return {
    accessible: true,
    role: 'progressbar',
    accessibilityLabel,
    'aria-valuemin': 0,
    'aria-valuemax': 100,
    'aria-valuenow': clampPercentage(percentage),
  } as const;
}
