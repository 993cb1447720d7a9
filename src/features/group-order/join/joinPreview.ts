import { formatGoogleAddress } from '@/common/text/formatGoogleAddress';

import type { GroupOrderLocationInfoProps } from '../kit/GroupOrderLocationInfo';
import type { GroupOrderJoinPreviewQuery } from './GroupOrderJoin.generated';

type PreviewUnion = GroupOrderJoinPreviewQuery['multipartyOrderPreview'];

/** An order that can be joined. */
export type GroupOrderPreview = Extract<PreviewUnion, { __typename: 'MultipartyOrderPreviewSuccess' }>;

/** What an invitation leads to. */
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

export function checkIfDeliveryGroupOrder(answer: PreviewAnswer): boolean {
  return Boolean(findOrder(answer)?.deliveryAddressSummary);
}

export function checkIfPreviewError(answer: PreviewAnswer): boolean {
  return findRefusal(answer) !== undefined;
}

export function getPreviewErrorMessage(answer: PreviewAnswer): string | undefined {
  return findRefusal(answer)?.errorMessage;
}

/** Where the order is picked up or brought to. */
export function getLocationDetails(answer: PreviewAnswer): GroupOrderLocationInfoProps {
  const { restaurant, deliveryAddressSummary } = findOrder(answer) ?? {};
  if (deliveryAddressSummary) return { orderChannel: 'delivery', address: deliveryAddressSummary };
  return {
    orderChannel: restaurant?.isOutpost ? 'outpost' : 'pickup',
    label: restaurant?.name,
    address: restaurant?.address,
    secondaryAddress: formatGoogleAddress(restaurant),
  };
}
