/*
 * Merges the search, delivery and product root fields into one object; a later spread wins a
 * shared name.
 */
import { productFields } from '../kitchen/productFields.ts';
import type { RootFields } from '../order-api/types.ts';
import { deliveryFields } from './deliveryFields.ts';
import { searchFields } from './searchFields.ts';

export const restaurantFields: RootFields = { ...searchFields, ...deliveryFields, ...productFields };
