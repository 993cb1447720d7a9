import { getEnvVars } from '@/common/settings/getEnvVars';
import type { CustomerRecord } from '@/services/outside/CustomerRecord';

import { createLaunchDarklyFlags } from './createLaunchDarklyFlags';
import { createStandInFlags } from './createStandInFlags';
import standInFlags from './standInFlags.json';

/** Values by flag key. They come from outside the app: what kind of value a key has is checked where it is read. */
export type FlagRecord = Readonly<Record<string, unknown>>;

/** Whose values are wanted; without an id, a guest's. */
export type TargetingContext = Pick<CustomerRecord, 'id' | 'email' | 'firstName' | 'lastName'>;

export interface FlagService {
  /**
   * Fetches the values that hold for this person. The last call counts, whatever answers come later. Fails when the
   * service can't be reached.
   */
  identify(context: TargetingContext): Promise<void>;
  /** The values served now: the same record until one of them changes. */
  getFlags(): FlagRecord;
  /** Calls the listener whenever a served value changes, until the returned function is called. */
  subscribe(listener: () => void): () => void;
  track(name: string, payload?: object): void;
}

const { LAUNCHDARKLY_MOBILE_KEY } = getEnvVars();

export const flagService: FlagService = LAUNCHDARKLY_MOBILE_KEY
  ? createLaunchDarklyFlags(LAUNCHDARKLY_MOBILE_KEY)
  : createStandInFlags(standInFlags);
