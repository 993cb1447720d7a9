import { createRecorder } from '@/services/outside/createRecorder';

import type { FlagRecord, FlagService } from './flagService';

/** The narrower group wins: a person named by id or e-mail, then guests or customers, then everyone. */
export interface FlagGroups {
  everyone: FlagRecord;
  guests: FlagRecord;
  customers: FlagRecord;
  people: Readonly<Record<string, FlagRecord>>;
}

export function createStandInFlags({ everyone, guests, customers, people }: FlagGroups): FlagService {
  const listeners = new Set<() => void>();
  let flags = everyone;
  return {
    identify: async ({ id, email }) => {
      flags = { ...everyone, ...(id ? customers : guests), ...people[id ?? ''], ...people[email ?? ''] };
      for (const listener of listeners) listener();
    },
    getFlags: () => flags,
    subscribe: (listener) => {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },
    track: createRecorder('LaunchDarkly')('track'),
  };
}
