import type { ReactNode } from 'react';

export interface FilmProps {
  url: string;
  alt?: string;
  /** Plays from the beginning each time this turns true. */
  isActive: boolean;
  /** The picture to show until the film has loaded, or when it can't be played. */
  still?: ReactNode;
}
