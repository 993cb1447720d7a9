import { createContext } from 'react';

import { noop } from '@/common/functions/functions';

type CardContextValue = {
  isMuted: boolean;
  /** The press surface is invisible, so it reports presses to the card, which shows them. */
  setIsPressed: (isPressed: boolean) => void;
};

/** The state that the parts of a card share. */
export const CardContext = createContext<CardContextValue>({ isMuted: false, setIsPressed: noop });
