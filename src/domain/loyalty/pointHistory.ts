import { format } from 'date-fns/format';
import { isValid } from 'date-fns/isValid';
import { parseISO } from 'date-fns/parseISO';
import { useIsFocused } from 'expo-router';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useClient } from 'urql';

import { checkIfUnanswered } from '@/order-api/errors/errorChecks';

import {
  LoyaltyPointHistoryDocument,
  type LoyaltyPointHistoryQuery,
  type LoyaltyPointHistoryQueryVariables,
} from './PointHistory.generated';

type Answer = NonNullable<LoyaltyPointHistoryQuery['pointHistoryForUser']>;
type HistoryPage = Extract<Answer, { pointHistoryEntries: unknown }>;
export type PointHistoryEntry = NonNullable<HistoryPage['pointHistoryEntries'][number]>;

export const PAGE_SIZE = 10;

/** The pages read so far. */
interface PointHistory {
  pagesCount: number;
  entries: readonly PointHistoryEntry[];
  /** Of all that came, also what is listed already: new points push older ones to the next page. */
  loadedCount: number;
  total: number;
  expirations: NonNullable<HistoryPage['pointExpirationEntries']>;
}

const emptyHistory: PointHistory = { pagesCount: 0, entries: [], loadedCount: 0, total: 0, expirations: [] };

function joinPage(history: PointHistory, page: HistoryPage): PointHistory {
  const known = new Set(history.entries.map(({ id }) => id));
  const fresh = page.pointHistoryEntries.filter((entry) => entry !== null && !known.has(entry.id));
  return {
    pagesCount: history.pagesCount + 1,
    entries: [...history.entries, ...fresh.filter((entry) => entry !== null)],
    loadedCount: history.loadedCount + page.pointHistoryEntries.length,
    total: page.pagination?.total ?? 0,
    expirations: page.pointExpirationEntries ?? [],
  };
}

/** Where the API keeps the total to itself, a full page has a next one. */
function checkIfMoreToLoad({ total, loadedCount, pagesCount }: PointHistory): boolean {
  return total > 0 ? loadedCount < total : loadedCount === pagesCount * PAGE_SIZE;
}

/** Dates with a zone are moments; one without a time is that day, wherever the phone is. */
export function formatHistoryDate(date: string, pattern: 'MMM dd' | 'MMMM yyyy'): string {
  const parsed = parseISO(date);
  return isValid(parsed) ? format(parsed, pattern) : '';
}

/** The entries in their order, by month. A month that comes back after another one is a group of its own. */
export function groupByMonth(entries: readonly PointHistoryEntry[]) {
  const groups: { month: string; entries: PointHistoryEntry[] }[] = [];
  for (const entry of entries) {
    const month = formatHistoryDate(entry.date, 'MMMM yyyy');
    const last = groups.at(-1);
    if (last?.month === month) last.entries.push(entry);
    else groups.push({ month, entries: [entry] });
  }
  return groups;
}

/** How the customer's points came and went. Each return to the screen begins with the first page again. */
export function useLoyaltyPointHistory() {
  const client = useClient();
  const isFocused = useIsFocused();
  const [history, setHistory] = useState(emptyHistory);
  const [isLoadingPointHistory, setIsLoading] = useState(true);
  const [hasFailedToLoad, setHasFailedToLoad] = useState(false);
  const latestRequest = useRef(0);

  /** Reads the page after those. An answer counts only as long as nobody has asked for something else. */
  const loadAfter = async (known: PointHistory) => {
    latestRequest.current += 1;
    const request = latestRequest.current;
    setHistory(known);
    setIsLoading(true);
    const { data, error } = await client
      .query<LoyaltyPointHistoryQuery, LoyaltyPointHistoryQueryVariables>(
        LoyaltyPointHistoryDocument,
        { page: known.pagesCount + 1, take: PAGE_SIZE },
        { requestPolicy: 'network-only' },
      )
      .toPromise();
    if (request !== latestRequest.current) return;
    const answer = data?.pointHistoryForUser;
    // Without an answer there may be old entries from the cache.
    const page = !checkIfUnanswered(error) && answer && 'pointHistoryEntries' in answer ? answer : undefined;
    if (page) setHistory(joinPage(known, page));
    setHasFailedToLoad(!page);
    setIsLoading(false);
  };

  const startAnew = useEffectEvent(() => loadAfter(emptyHistory));
  useEffect(() => {
    if (isFocused) startAnew();
  }, [isFocused]);

  return {
    pointHistory: groupByMonth(history.entries),
    pointExpirationEntries: history.expirations,
    canLoadMorePointHistory: checkIfMoreToLoad(history),
    isLoadingPointHistory,
    hasFailedToLoad,
    handleLoadMorePointHistory: () => loadAfter(history),
    refetchPointHistory: () => loadAfter(emptyHistory),
  };
}
