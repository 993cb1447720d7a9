import { useEffect, useEffectEvent } from 'react';

import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import { useFormatLineItemName } from '@/domain/orders/lineItemTexts';
import { healthRecords } from '@/services/health-records/healthRecords';

import type { OrderFacts } from './data/orderFacts';

/** Whether the phone can note down what the guest eats, and what that is. */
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

/** Notes the dishes of an order in the phone's health records. There is nothing to see. */
export function OrderToHealthKit({ lineItems, orderWantedTime }: OrderToHealthKitProps) {
  const write = useEffectEvent(() => healthRecords.writeMeal({ eatenAt: orderWantedTime, dishes: lineItems }));
  useEffect(() => void write(), []);
  return null;
}
