import { radarClient } from './radarClient';
import { tellRadar } from './tellRadar';

export function setRadarUserId(userId: string): Promise<void> {
  return tellRadar('Failed to set Radar user ID', () => radarClient.setUserId(userId));
}
