import type { Client } from '@urql/core';

import { noop } from '@/common/functions/functions';
import { getCartQueue } from '@/domain/cart/cartQueue';

import { otaService } from './otaService';

/**
 * Loads the page anew if the host has a newer version, as the scripts of this one may be gone there. What the guest has
 * changed in the bag is sent before, and meanwhile the wish may pass. Tells whether the page is about to go.
 */
export async function loadNewVersion(client: Client, checkIfWanted: () => boolean): Promise<boolean> {
  const update = await otaService.fetchUpdate().catch(noop);
  if (!update) return false;
  await getCartQueue(client).whenIdle();
  if (!checkIfWanted()) return false;
  await otaService.restart();
  return true;
}
