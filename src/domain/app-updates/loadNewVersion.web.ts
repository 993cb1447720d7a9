import type { Client } from '@urql/core';

import { noop } from '@/common/functions/functions';
import { getCartQueue } from '@/domain/cart/cartQueue';

import type { Wish } from './loadNewVersion';
import { otaService } from './otaService';

const wasReloaded = () =>
  performance.getEntriesByType('navigation').some((entry) => 'type' in entry && entry.type === 'reload');

/**
 * Loads the page anew if the host has a newer version, as the scripts of this one may be gone there. What the guest has
 * changed in the bag is sent before, and meanwhile the wish may pass. Tells whether the page is about to go.
 */
export async function loadNewVersion(client: Client, { isAsked, checkIfWanted }: Wish): Promise<boolean> {
  // A page that has just been loaded anew may lack a script again. Then the guest decides, or this might never end.
  if (!isAsked && wasReloaded()) return false;
  const update = await otaService.fetchUpdate().catch(noop);
  if (!update) return false;
  await getCartQueue(client).whenIdle();
  if (!checkIfWanted()) return false;
  await otaService.restart();
  return true;
}
