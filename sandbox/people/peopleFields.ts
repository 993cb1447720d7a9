/*
 * Merges the root fields of six sibling modules into one object. They are spread in order, so if
 * two modules had a field of the same name, the later one would win.
 */
import type { RootFields } from '../order-api/types.ts';
import { addressFields } from './addressFields.ts';
import { customerFields } from './customerFields.ts';
import { loyaltyFields } from './loyaltyFields.ts';
import { notificationFields } from './notificationFields.ts';
import { sessionFields } from './sessionFields.ts';
import { walletFields } from './walletFields.ts';

export const peopleFields: RootFields = {
  ...sessionFields,
  ...customerFields,
  ...addressFields,
  ...walletFields,
  ...loyaltyFields,
  ...notificationFields,
};
