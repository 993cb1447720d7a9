import { stringifyVariables } from '@urql/core';
import { useMachine } from '@xstate/react';
import { useEffect, useEffectEvent, useState } from 'react';

import type { ContentClient, ContentEntry } from '@/services/content/ContentClient';
import { contentCache } from '@/services/content/contentCache';

import { contentfulContentTypeEntriesMachine } from './contentfulContentTypeEntriesMachine';
import { type EntriesQueryOptions, getEntriesQuery } from './getEntriesQuery';

export interface EntriesOptions extends EntriesQueryOptions {
  /** Sends nothing while true. What was answered before stays. */
  pause?: boolean;
  /** For how many ms the device keeps the answer; with 0 it is neither kept nor looked for. */
  ttl?: number;
}

interface FactoryOptions extends EntriesOptions {
  contentfulClient?: ContentClient;
  /** Editors want to see each change at once: nothing is kept for them. */
  isPreviewModeEnabled?: boolean;
}

const QUARTER_OF_AN_HOUR = 900_000;
const noClientError = new Error('Contentful client was not found!');

/** Reads entries through the caller's client. Whoever reads them has a text of its own for whatever is missing. */
export function useContentfulContentTypeEntriesFactory<Fields>({
  contentfulClient: client,
  isPreviewModeEnabled = false,
  pause = false,
  ttl = QUARTER_OF_AN_HOUR,
  ...options
}: FactoryOptions) {
  const query = getEntriesQuery(options);
  const key = encodeURIComponent(stringifyVariables(query));
  const lifetime = isPreviewModeEnabled ? 0 : ttl;
  const isPaused = !client || pause;
  const readCache = () => (lifetime > 0 ? contentCache.read(key) : undefined);

  // What the device has is there at the first drawing: no text changes before the guest's eyes.
  const [known] = useState(() => {
    const data = isPaused ? undefined : readCache();
    return data ? { data, answeredKey: key, requestedKey: key } : {};
  });
  const [state, send] = useMachine(contentfulContentTypeEntriesMachine, { input: known });

  const getEntries = useEffectEvent(() => {
    if (!client) return;
    const fetchEntries = async () => {
      const entries = await client.getEntries(query);
      if (lifetime > 0) contentCache.write(key, entries, lifetime);
      return entries;
    };
    send({ type: 'GET_ENTRIES', key, cached: readCache(), fetchEntries });
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: each change of what is asked for is a new question.
  useEffect(() => {
    if (!isPaused) getEntries();
  }, [key, lifetime, isPaused]);

  const { data, requestedKey, error } = state.context;
  return {
    data: data as ContentEntry<Fields>[] | undefined,
    error: client ? (error as Error | undefined) : noClientError,
    fetching: !isPaused && (requestedKey !== key || state.matches('fetching')),
  };
}
