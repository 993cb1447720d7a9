import { createClient } from '@/order-api/createClient';
import { CurrentCustomerDocument } from '@/order-api/documents/CurrentCustomer.generated';

/**
 * Reads from the device who is signed in. It is for a crash above all providers, because the app's own client no longer
 * stores anything then.
 */
export async function getUserId(): Promise<string | undefined> {
  const client = createClient({ errorHandlerReference: {}, logOutHandlerReference: {} });
  const { data } = await client.query(CurrentCustomerDocument, {}, { requestPolicy: 'cache-only' });
  return data?.currentCustomer?.id;
}
