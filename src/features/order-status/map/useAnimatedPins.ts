/*
 * Keeps the courier's last ride in state and returns the point reached on it. A new position
 * starts a ride during render, and a timer then moves it on until it arrives.
 */
import { useEffect, useState } from 'react';

import { useReduceMotionStatus } from '@/plinth/loading';

import type { OrderPlaces } from './orderPlaces';

/**
 * Each step adds 50 / 2000 = 0.025, so a ride takes 40 steps.
 */
const RIDE_MS = 2_000;
const STEP_MS = 50;

interface Position {
  latitude: number;
  longitude: number;
}

interface Ride {
  from: Position;
  to: Position;
  /** From 0 to 1. */
  progress: number;
}

function locate({ from, to, progress }: Ride): Position {
  const between = (start: number, end: number) => start + (end - start) * progress;
  return { latitude: between(from.latitude, to.latitude), longitude: between(from.longitude, to.longitude) };
}

/** Moves the courier smoothly from one known position to the next. */
export function useAnimatedPins({ courierLatitude = 0, courierLongitude = 0 }: OrderPlaces) {
  const isMotionWanted = useReduceMotionStatus() === 'disabled';
  const known = { latitude: courierLatitude, longitude: courierLongitude };
  const [ride, setRide] = useState<Ride>({ from: known, to: known, progress: 1 });
  // Setting state while rendering makes React render again at once. The new ride ends at the known
  // position, so this is false the next time and there is no loop.
  const isNew = ride.to.latitude !== courierLatitude || ride.to.longitude !== courierLongitude;
  if (isNew) {
    // An unknown position is 0, which lies in the ocean: the courier must not ride from there.
    const canRide = isMotionWanted && ride.to.latitude !== 0 && courierLatitude !== 0;
    // Starting from the point shown now avoids a jump when news arrives in mid-ride: halfway from
    // 40 to 42, the next ride begins at 41.
    setRide({ from: locate(ride), to: known, progress: canRide ? 0 : 1 });
  }

  const isRiding = ride.progress < 1;
  // Depends only on whether a ride is on, so a new target in mid-ride keeps the same timer.
  useEffect(() => {
    if (!isRiding) return;
    const timer = setInterval(() => {
      setRide((last) => ({ ...last, progress: Math.min(1, last.progress + STEP_MS / RIDE_MS) }));
    }, STEP_MS);
    return () => clearInterval(timer);
  }, [isRiding]);

  const { latitude, longitude } = locate(ride);
  return { courierLatitude: latitude, courierLongitude: longitude };
}
