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
  /** How many entries have come, including repeated ones: new points move older entries to the next page. */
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

/** When the API doesn't give the total, a full last page means that there is another one. */
function checkIfMoreToLoad({ total, loadedCount, pagesCount }: PointHistory): boolean {
  return total > 0 ? loadedCount < total : loadedCount === pagesCount * PAGE_SIZE;
}

/** Formats a date of the history. A date with a zone is a moment; a date without a time is that day in every zone. */
export function formatHistoryDate(date: string, pattern: 'MMM dd' | 'MMMM yyyy'): string {
  const parsed = parseISO(date);
  return isValid(parsed) ? format(parsed, pattern) : '';
}

/** Groups the entries by month, in their order. A month that comes again after another one starts a new group. */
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

/** The history of the customer's points. Each return to the screen starts with the first page again. */
export function useLoyaltyPointHistory() {
  const client = useClient();
  const isFocused = useIsFocused();
  const [history, setHistory] = useState(emptyHistory);
  const [isLoadingPointHistory, setIsLoading] = useState(true);
  const [hasFailedToLoad, setHasFailedToLoad] = useState(false);
  const latestRequest = useRef(0);

  /** Reads the page that follows the known ones. An answer is ignored once a newer request has been sent. */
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
    // When the request has failed, `data` may hold old entries from the cache.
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
