import { getEnvVars } from '@/common/settings/getEnvVars';

/** A dish of the sandbox, which stands beside the order API in development. */
export function pictureOf(dish: string): string {
  return new URL(`/pictures/product/${dish}.webp`, getEnvVars().GRAPHQL_ENDPOINT).toString();
}
