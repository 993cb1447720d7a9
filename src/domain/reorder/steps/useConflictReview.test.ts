/*
 * Sends sample answers through parsing and reporting in one go, and checks which telemetry event
 * comes out. The rows cover how one event wins when several flags are set, and that an answer
 * without confirmed mixing support counts as a missing dressing.
 */
import { cartMock } from '@/domain/cart/testing/cartMock';

import type { ConflictFragment } from '../copying/ReorderMutations.generated';
import type { ReorderResult } from '../copying/useCopyToCart';
import { handleConflictTelemetry, parseConflictResults } from './useConflictReview';

const conflict = (type: ConflictFragment['type']) => ({ type }) as ConflictFragment;
/**
 * Parsing looks at the first conflict only, so the order matters: PRODUCT_UNAVAILABLE in front
 * sets isMissingMenu.
 */
const missing = [conflict('PRODUCT_UNAVAILABLE'), conflict('INGREDIENT_UNAVAILABLE')];
const success = { __typename: 'ReorderSuccess', cart: cartMock } as const;
const message = 'No.';

// For example, the maxDelivery row also sets isMissingMenu and isDressingUnavailable, yet only the
// delivery limit is reported, as it is checked earlier.
it.each<[string | undefined, ReorderResult | undefined]>([
  [undefined, { ...success, isMixingSupported: true }],
  ['dressingUnavailable', { ...success, isMixingSupported: null }],
  ['missingMenu', { __typename: 'ReorderConflict', isNothingAvailable: false, conflicts: missing }],
  ['dressingUnavailable', { __typename: 'ReorderConflict', isNothingAvailable: true, conflicts: [] }],
  ['maxDelivery', { __typename: 'RestaurantMaxDeliveryQuantityExceeded', message, conflicts: missing }],
  ['missingMenu', { __typename: 'RestaurantMaxQuantityExceeded', message, conflicts: missing }],
  ['cannotReorder', { __typename: 'CanNotReorder', message, conflicts: missing }],
  ['dressingUnavailable', { __typename: 'ValidationError', message, status: '', fieldErrors: [] }],
  ['dressingUnavailable', undefined],
])('reports %s', (event, result) => {
  const sent: string[] = [];
  handleConflictTelemetry({
    ...parseConflictResults(result && { reorderLineItem: result }),
    cannotReorderTelemetry: () => sent.push('cannotReorder'),
    maxDeliveryTelemetry: () => sent.push('maxDelivery'),
    missingMenuTelemetry: () => sent.push('missingMenu'),
    dressingUnavailableTelemetry: () => sent.push('dressingUnavailable'),
  });
  // Comparing the whole list also catches a second event, or one sent for a full success.
  expect(sent).toEqual(event ? [event] : []);
});
