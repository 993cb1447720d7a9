import { createContext } from 'react';

export type ChipValue = string | number;

type ChipMenuState = {
  value?: ChipValue;
  /** Written as a method, so that the menu's handler need only know the values of its own chips. */
  onChange(value: ChipValue): void;
};

export const ChipMenuContext = createContext<ChipMenuState | undefined>(undefined);
