import { radarClient } from './radarClient';
import { tellRadar } from './tellRadar';

/** The revenue is in dollars. */
export function trackRadarOrderPlaced(orderId: string, orderType: string, revenue: number): Promise<void> {
  const conversion = { name: 'order_placed', revenue, metadata: { orderId, orderType } };
  return tellRadar('Failed to log a Radar conversion', () => radarClient.logConversion(conversion));
}
