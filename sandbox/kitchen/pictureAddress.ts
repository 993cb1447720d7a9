import type { ApiContext } from '../order-api/types.ts';

/** The address has no query, as the app adds the width that it needs. */
export function pictureAddress(
  { origin }: ApiContext,
  kind: 'product' | 'ingredient' | 'restaurant',
  slug: string,
): { url: string } {
  return { url: `${origin}/pictures/${kind}/${slug}.webp` };
}
