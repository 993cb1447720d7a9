import type { IconLinkProps, IconName } from '@/plinth/icons';

/** One button of a header: what an icon button takes, with a key that is its own in the row. */
export type HeaderItem = Omit<IconLinkProps, 'name'> & { key: string; icon: IconName };
