import type { ReactNode } from 'react';

export interface FilmProps {
  url: string;
  alt?: string;
  /** Plays from the beginning each time this turns true. */
  isActive: boolean;
  /** Stands there until the film does, and for good when it can't be played. */
  still?: ReactNode;
}
