const HOUR_IN_MS = 60 * 60 * 1000;

export const DAY_IN_MS = 24 * HOUR_IN_MS;

interface StoreClock {
  /** The day's place in the week, from 0 for Sunday. */
  position: number;
  /** In ms since midnight. */
  time: number;
}

/** What the clock on the store's wall shows; without its offset from UTC, the phone's. */
export function readStoreClock(utcOffsetHours: number | undefined, now: number): StoreClock {
  const offset = utcOffsetHours ?? -new Date(now).getTimezoneOffset() / 60;
  const wallClock = new Date(now + offset * HOUR_IN_MS);
  return { position: wallClock.getUTCDay(), time: wallClock.getTime() % DAY_IN_MS };
}
