import { radarClient } from './radarClient';
import { tellRadar } from './tellRadar';

export function removeRadarTags(tags: readonly string[]): Promise<void> {
  return tellRadar('Failed to remove Radar tags', () => radarClient.removeTags(tags));
}
