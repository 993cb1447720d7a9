/*
 * Sorts the order API's answer about an invitation into a joinable order or a refusal and reads
 * details from it. Two finders narrow the answer by `__typename` and the exported functions build
 * on them, so for a missing or different answer the checks give false.
 */
import { formatGoogleAddress } from '@/common/text/formatGoogleAddress';

import type { GroupOrderLocationInfoProps } from '../kit/GroupOrderLocationInfo';
import type { GroupOrderJoinPreviewQuery } from './GroupOrderJoin.generated';

type PreviewUnion = GroupOrderJoinPreviewQuery['multipartyOrderPreview'];

/** An order that the guest can join. */
export type GroupOrderPreview = Extract<PreviewUnion, { __typename: 'MultipartyOrderPreviewSuccess' }>;

/** The order API's answer about an invitation. */
interface PreviewAnswer {
  preview?: PreviewUnion;
}

function findOrder({ preview }: PreviewAnswer) {
  return preview?.__typename === 'MultipartyOrderPreviewSuccess' ? preview : undefined;
}

function findRefusal({ preview }: PreviewAnswer) {
  return preview?.__typename === 'MultipartyOrderNotFound' || preview?.__typename === 'OrderLocked'
    ? preview
    : undefined;
}

/**
 * An order counts as delivery when it has an address summary; no other field is consulted.
 */
export function checkIfDeliveryGroupOrder(answer: PreviewAnswer): boolean {
  return Boolean(findOrder(answer)?.deliveryAddressSummary);
}

export function checkIfPreviewError(answer: PreviewAnswer): boolean {
  return findRefusal(answer) !== undefined;
}

export function getPreviewErrorMessage(answer: PreviewAnswer): string | undefined {
  return findRefusal(answer)?.errorMessage;
}

/** Gives the place where the order is picked up or delivered. */
export function getLocationDetails(answer: PreviewAnswer): GroupOrderLocationInfoProps {
  // The empty object keeps the destructuring from throwing when there is no order. The result is
  // then a pickup place without a name or address.
  const { restaurant, deliveryAddressSummary } = findOrder(answer) ?? {};
  if (deliveryAddressSummary) return { orderChannel: 'delivery', address: deliveryAddressSummary };
  return {
    orderChannel: restaurant?.isOutpost ? 'outpost' : 'pickup',
    label: restaurant?.name,
    address: restaurant?.address,
    secondaryAddress: formatGoogleAddress(restaurant),
  };
}
