import { hearOtherSteps } from '@/device/links/keepHistoryInStep';

import { findTopRegion } from './openRegions';

/** In ms. When the guest presses Back twice, the second press may cancel the browser's return. */
const RETURN_INTERVAL = 400;

/** When the app has opened another page meanwhile, the browser can't return. */
const MOST_RETURNS = 5;

/**
 * The browser's Back closes what opened last in the page, as a phone's back button does. A page hears of Back only
 * afterwards, so the browser returns first.
 */
export function closeOnBack(): void {
  let distance = 0;
  let timer: ReturnType<typeof setTimeout> | undefined;
  const comeBack = (returns = MOST_RETURNS) => {
    if (returns === 0) distance = 0;
    if (distance === 0) return;
    window.history.forward();
    timer = setTimeout(() => comeBack(returns - 1), RETURN_INTERVAL);
  };

  hearOtherSteps((steps) => {
    const region = findTopRegion();
    const canClose = region?.checkIfBackCloses() ?? false;
    if (distance === 0 && (steps >= 0 || !canClose)) return false;
    distance = Math.min(distance + steps, 0);
    clearTimeout(timer);
    if (distance < 0) comeBack();
    else if (canClose) region?.close();
    return true;
  });
}
