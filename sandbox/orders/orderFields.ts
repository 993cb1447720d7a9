/*
 * Merges the order fields of the neighbouring modules into one table for the order API.
 */
import type { RootFields } from '../order-api/types.ts';
import { cancelFields } from './cancelFields.ts';
import { cartFields } from './cartFields.ts';
import { feedbackFields } from './feedbackFields.ts';
import { groupOrderFields } from './groupOrderFields.ts';
import { historyFields } from './historyFields.ts';
import { inStoreFields } from './inStoreFields.ts';
import { lineItemFields } from './lineItemFields.ts';
import { paymentFields } from './paymentFields.ts';
import { reorderFields } from './reorderFields.ts';
import { statusFields } from './statusFields.ts';

/**
 * Field names have to be unique across these tables: if two share a name, the later spread
 * silently replaces the earlier one.
 */
export const orderFields: RootFields = {
  ...cartFields,
  ...groupOrderFields,
  ...lineItemFields,
  ...reorderFields,
  ...paymentFields,
  ...historyFields,
  ...statusFields,
  ...cancelFields,
  ...inStoreFields,
  ...feedbackFields,
};
