import { useEffect, useState } from 'react';

/** Follows `isOn`, but turns false only after `time` in ms. So a closing animation stays visible. */
export function useLinger(isOn: boolean, time: number): boolean {
  const [isUp, setIsUp] = useState(isOn);
  if (isOn && !isUp) setIsUp(true);

  useEffect(() => {
    if (isOn) return;
    const timer = setTimeout(() => setIsUp(false), time);
    return () => clearTimeout(timer);
  }, [isOn, time]);

  return isUp;
}
