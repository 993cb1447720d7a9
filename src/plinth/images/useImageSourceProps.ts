import { useReduceMotionStatus } from '../loading/useReduceMotionStatus';
import type { ImageSource } from './ImageSource';

type Sources<Source> = {
  source: Source;
  /** A still variant of a moving picture. */
  staticSourceUrl?: string;
};

/** The picture to draw: the still one for those who asked their device for less motion. */
export function useImageSourceProps<Source extends ImageSource | null | undefined>({
  source,
  staticSourceUrl,
}: Sources<Source>): { source: Source | string } {
  const isStill = useReduceMotionStatus() === 'enabled';
  return { source: (isStill && staticSourceUrl) || source };
}
