import type { Client, DocumentInput } from '@urql/core';

/** Asks the order API itself, past the cache. A failed answer is none, whatever the cache knows: nobody may pay by it. */
export async function askApi<Data>(client: Client, document: DocumentInput, variables: object = {}): Promise<Data> {
  const { data, error } = await client.query<Data>(document, variables, { requestPolicy: 'network-only' });
  if (error) throw error;
  if (!data) throw new Error('The order API gave no answer.');
  return data;
}
