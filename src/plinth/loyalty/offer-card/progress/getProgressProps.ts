import { clampPercentage } from './clampPercentage';

/** The props that make a view a progress bar for screen readers. */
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
