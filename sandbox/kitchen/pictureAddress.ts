import type { ApiContext } from '../order-api/types.ts';

/** Without a query: the app adds the width that it wants. */
export function pictureAddress(
  { origin }: ApiContext,
  kind: 'product' | 'ingredient' | 'restaurant',
  slug: string,
): { url: string } {
  return { url: `${origin}/pictures/${kind}/${slug}.webp` };
}
