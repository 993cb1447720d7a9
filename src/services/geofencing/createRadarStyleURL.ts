import { radarClient } from './radarClient';

/** Where the map's style is. Radar's own key counts, if it has one. */
export async function createRadarStyleURL(publishableKey: string, styleName = 'radar-default-v1'): Promise<string> {
  const host = await radarClient.getHost();
  const key = (await radarClient.getPublishableKey()) ?? publishableKey;
  return `${host}/maps/styles/${styleName}?publishableKey=${key}`;
}
