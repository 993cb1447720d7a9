import { radarClient } from './radarClient';
import { tellRadar } from './tellRadar';

export function trackRadarMenuViewed(restaurantSlug: string): Promise<void> {
  const conversion = { name: 'menu_viewed', metadata: { restaurantSlug } };
  return tellRadar('Failed to log a Radar conversion', () => radarClient.logConversion(conversion));
}
