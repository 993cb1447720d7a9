/*
 * Describes what a caller may change about the not-found content; every field is optional.
 */
import type { ImageSource } from '@/plinth/images';

export type NotFoundViewProps = {
  illustration?: ImageSource;
  title?: string;
  description?: string;
  btnLabel?: string;
  withoutCta?: boolean;
  /** In place of going home. */
  onBtnPress?: () => void;
  onMount?: () => void;
};
