import { entryStore } from '@/order-api/cache/storage/entryStore';

/**
 * Reads from the device who is signed in, since a crash may be above all providers. It opens no client for that: the
 * app's own one, which goes on after a crash of a single part, would no longer store anything.
 */
export async function getUserId(): Promise<string | undefined> {
  const { 'Query.currentCustomer': link } = await entryStore.read();
  return link?.match(/^:"Customer:(.+)"$/)?.[1];
}
