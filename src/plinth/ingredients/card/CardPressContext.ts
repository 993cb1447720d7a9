import { createContext } from 'react';

import { noop } from '@/common/functions/noop';

/** Tells the card that its press surface is pressed: the surface itself can't be seen. */
export const CardPressContext = createContext<(isPressed: boolean) => void>(noop);
