import { createContext } from 'react';

import { noop } from '@/common/functions/functions';

type CardContextValue = {
  isMuted: boolean;
  /** The press surface can't be seen: the card answers for it. */
  setIsPressed: (isPressed: boolean) => void;
};

/** What the parts of a card tell each other without their owner. */
export const CardContext = createContext<CardContextValue>({ isMuted: false, setIsPressed: noop });
