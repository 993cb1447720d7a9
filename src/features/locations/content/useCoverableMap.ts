import { useLayoutEffect, useState } from 'react';

/** Follows how many lists lie over the map. It is worth drawing only once it is to be seen. */
export function useCoverableMap() {
  const [covers, setCovers] = useState<number>();
  const [isWanted, setIsWanted] = useState(false);
  if (covers === 0 && !isWanted) setIsWanted(true);

  // The lists have reported by then: theirs run before their parent's.
  useLayoutEffect(() => setCovers((count = 0) => count), []);

  return {
    isWanted,
    isCovered: covers !== 0,
    countCover: (change: 1 | -1) => setCovers((count = 0) => count + change),
  };
}
