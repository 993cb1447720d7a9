import type { RootFields } from '../order-api/types.ts';
import { cartFields } from './cartFields.ts';
import { historyFields } from './historyFields.ts';
import { lineItemFields } from './lineItemFields.ts';
import { paymentFields } from './paymentFields.ts';
import { reorderFields } from './reorderFields.ts';
import { statusFields } from './statusFields.ts';

export const orderFields: RootFields = {
  ...cartFields,
  ...lineItemFields,
  ...reorderFields,
  ...paymentFields,
  ...historyFields,
  ...statusFields,
};
