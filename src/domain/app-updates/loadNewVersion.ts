import type { Client } from '@urql/core';

/** A phone keeps the scripts of the version that runs, so it needs no newer one to go on. */
export async function loadNewVersion(_client: Client, _checkIfWanted: () => boolean): Promise<boolean> {
  return false;
}
