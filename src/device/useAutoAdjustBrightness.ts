import {
  getBrightnessAsync,
  isAvailableAsync,
  restoreSystemBrightnessAsync,
  setBrightnessAsync,
} from 'expo-brightness';
import { useEffect } from 'react';

import { attempt } from './attempt';
import { useAppState } from './useAppState';

/** Changes run one after the other: a screen that closes at once must still find the earlier brightness. */
let adjusting: Promise<unknown> = Promise.resolve();

function adjust(action: () => Promise<void>): void {
  adjusting = adjusting.then(() => attempt('Adjusting the brightness', action));
}

interface Options {
  isEnabled: boolean;
  /** From 0 to 1. */
  brightness: number;
}

/**
 * Keeps the display at this brightness, and restores the earlier one when the caller unmounts or the app leaves the
 * foreground. Browsers can't do it.
 */
export function useAutoAdjustBrightness({ isEnabled, brightness }: Options): void {
  const isHeld = useAppState() !== 'background' && isEnabled;
  useEffect(() => {
    if (!isHeld) return;
    let before: number | undefined;
    adjust(async () => {
      if (!(await isAvailableAsync())) return;
      before = await getBrightnessAsync();
      await setBrightnessAsync(brightness);
    });
    return () =>
      adjust(async () => {
        if (before === undefined) return;
        await setBrightnessAsync(before);
        // Android goes back to following the device's own setting; elsewhere this does nothing.
        await restoreSystemBrightnessAsync();
      });
  }, [isHeld, brightness]);
}
