import { useEffect, useState } from 'react';

/** Goes off some ms later than `isOn`, so that what leaves is seen leaving. */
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
