import { addRadarTags } from './addRadarTags';
import { removeRadarTags } from './removeRadarTags';

const subscribed = ['marketing_push_subscribed'];

/** Radar sends its marketing messages to guests with this tag. */
export function setRadarMarketingPushSubscribed(isSubscribed: boolean): Promise<void> {
  return isSubscribed ? addRadarTags(subscribed) : removeRadarTags(subscribed);
}
