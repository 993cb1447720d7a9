import type { Client, DocumentInput } from '@urql/core';

import { checkIfUnanswered } from '@/order-api/errors/errorChecks';
import { askAnew, LONGEST_READ_MS } from '@/order-api/requests';

/** The bag opens with nothing but the cart. It waits no longer than this for all other data. */
export const SIDE_PATIENCE_MS = 3_000;

/**
 * Asks the order API past the cache, even while the same query is stuck. When a field fails, this gives no cached data
 * for it, because a guest might pay by old data.
 */
export async function askApi<Data>(
  client: Client,
  document: DocumentInput,
  { variables = {}, limitMs = LONGEST_READ_MS } = {},
): Promise<Data> {
  const { data, error } = await askAnew<Data>(client, document, { variables, limitMs });
  if (error) throw error;
  if (!data) throw new Error('The order API gave no answer.');
  return data;
}

/** Asks for data that is only shown. When one field fails, such as a picture or a name, the others are still used. */
export async function askApiToShow<Data>(client: Client, document: DocumentInput): Promise<Data> {
  const { data, error } = await askAnew<Data>(client, document, { limitMs: LONGEST_READ_MS });
  if (checkIfUnanswered(error) || !data) throw error ?? new Error('The order API gave no answer.');
  return data;
}
