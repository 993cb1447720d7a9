import { clampPercentage } from './clampPercentage';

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
