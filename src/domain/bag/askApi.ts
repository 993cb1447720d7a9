import type { Client, DocumentInput } from '@urql/core';

import { checkIfUnanswered } from '@/order-api/errors/errorChecks';
import { askAnew, LONGEST_READ_MS } from '@/order-api/requests';

/** Only the bag itself has to be there. All else is waited for no longer than this. */
export const SIDE_PATIENCE_MS = 3_000;

/**
 * Asks the order API itself, past the cache, also while the same question is stuck. A failed answer is none, whatever
 * the cache knows: nobody may pay by it. That holds for single fields, too.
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

/** Asks for what is only shown: a picture or a name that could not be read takes nothing else along. */
export async function askApiToShow<Data>(client: Client, document: DocumentInput): Promise<Data> {
  const { data, error } = await askAnew<Data>(client, document, { limitMs: LONGEST_READ_MS });
  if (checkIfUnanswered(error) || !data) throw error ?? new Error('The order API gave no answer.');
  return data;
}
