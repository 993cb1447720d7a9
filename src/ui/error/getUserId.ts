import { createClient } from '@/order-api/createClient';
import { CurrentCustomerDocument } from '@/order-api/documents/CurrentCustomer.generated';

/**
 * Who is signed in, as the device remembers it. For use above all providers, once the app has given up: from then on
 * the app's own client stores nothing any more.
 */
export async function getUserId(): Promise<string | undefined> {
  const client = createClient({ errorHandlerReference: {}, logOutHandlerReference: {} });
  const { data } = await client.query(CurrentCustomerDocument, {}, { requestPolicy: 'cache-only' });
  return data?.currentCustomer?.id;
}
