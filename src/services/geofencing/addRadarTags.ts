import { radarClient } from './radarClient';
import { tellRadar } from './tellRadar';

export function addRadarTags(tags: readonly string[]): Promise<void> {
  return tellRadar('Failed to add Radar tags', () => radarClient.addTags(tags));
}
