import { useTrackEventEffect } from './useTrackEventEffect';

/** Sends the event once, when the caller mounts. */
export function useTrackEffect(name: string, payload?: object): void {
  useTrackEventEffect({ name, payload });
}
