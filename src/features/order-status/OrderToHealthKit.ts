import { useEffect, useEffectEvent } from 'react';

import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import { useFormatLineItemName } from '@/domain/orders/lineItemTexts';
import { healthRecords } from '@/services/health-records/healthRecords';

import type { OrderFacts } from './data/orderFacts';

/** Whether the phone can record what the guest eats, and the dishes to record. */
export function useOrderHealthKit({ orderLineItems }: Pick<OrderFacts, 'orderLineItems'>) {
  const isWanted = useFeatureFlag('XP-3232-permanent-order-to-healthkit-enabled');
  const formatName = useFormatLineItemName();
  return {
    isOrderToHealthKitEnabled: isWanted && healthRecords.isAvailable(),
    orderToHealthKitLineItems: orderLineItems.map((lineItem) => ({
      id: lineItem.id ?? '',
      name: formatName(lineItem.product, lineItem),
      calories: lineItem.calories,
    })),
  };
}

interface OrderToHealthKitProps {
  lineItems: ReturnType<typeof useOrderHealthKit>['orderToHealthKitLineItems'];
  orderWantedTime: Date;
}

/** Writes an order's dishes into the phone's health records. It draws nothing. */
export function OrderToHealthKit({ lineItems, orderWantedTime }: OrderToHealthKitProps) {
  const write = useEffectEvent(() => healthRecords.writeMeal({ eatenAt: orderWantedTime, dishes: lineItems }));
  useEffect(() => void write(), []);
  return null;
}
