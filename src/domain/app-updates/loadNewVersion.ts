import type { Client } from '@urql/core';

export interface Wish {
  /** Whether the guest has asked for it. */
  isAsked: boolean;
  checkIfWanted: () => boolean;
}

/** A phone keeps the scripts of the version that runs, so it needs no newer one to go on. */
export async function loadNewVersion(_client: Client, _wish: Wish): Promise<boolean> {
  return false;
}
