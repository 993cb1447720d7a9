import {
  getBrightnessAsync,
  isAvailableAsync,
  restoreSystemBrightnessAsync,
  setBrightnessAsync,
} from 'expo-brightness';
import { useEffect } from 'react';

import { attempt } from './attempt';
import { useAppState } from './useAppState';

/** One after the other: a screen that closes at once must find what it has to put back. */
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
 * Holds the display as bright as told, and puts back what was before when the caller goes or the app does. Browsers
 * can't do it.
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
