import {
  createContext,
  type ReactNode,
  use,
  useEffect,
  useLayoutEffect,
  useRef,
  useState,
  useSyncExternalStore,
} from 'react';

import { createListeners } from '@/common/functions/createListeners';

import type { NoticeBannerProps } from './NoticeBanner';

export type NoticeBannerEntry = NoticeBannerProps & {
  /** The id by which the banner can be removed, or pushed only once. The default is a new one. */
  id?: string;
  /** The stack view that shows the banner; by default the one over all screens. */
  targetId?: string;
};

export type NoticeBannersStackContextValue = {
  /** With `preventDuplicates`, nothing happens while a banner with the same id is on the stack. */
  push: (entry: NoticeBannerEntry, preventDuplicates?: boolean) => void;
  /** Pushes a banner in place of those with its id. So a notice that comes again is shown once, with its full time. */
  replace: (entry: NoticeBannerEntry & { id: string }) => void;
  /** Removes the newest banner, whatever its target is. */
  pop: () => void;
  /** Removes all banners with this id, or only the given banner. */
  remove: (banner: NoticeBannerEntry['id'] | NoticeBannerEntry) => void;
  clear: () => void;
  enable: () => void;
  /** Ignores all later pushes. Banners that are already on the stack stay. */
  disable: () => void;
};

/** The functions have their own context, so that only the view with the banners renders again. */
const OperationsContext = createContext<NoticeBannersStackContextValue | null>(null);

const StackContext = createContext<readonly NoticeBannerEntry[]>([]);

/** Gives the functions that add and remove banners. They stay the same while the nearest provider is mounted. */
export function useNoticeBannersStackContext(): NoticeBannersStackContextValue {
  const operations = use(OperationsContext);
  if (!operations) {
    throw new Error('useNoticeBannersStackContext must be used within a <NoticeBannersStackProvider>');
  }
  return operations;
}

/** Gives the banners of the nearest provider, newest first. The caller renders again with each change. */
export function useNoticeBannersStack(): readonly NoticeBannerEntry[] {
  return use(StackContext);
}

/**
 * Gives a function that shows a banner on the next screen, when the current one has closed. Without this, a closing
 * dialog would remove the banner, too.
 */
export function usePushWhenGone(): (entry: NoticeBannerEntry) => void {
  const { push } = useNoticeBannersStackContext();
  const farewell = useRef<NoticeBannerEntry>(undefined);

  useEffect(
    () => () => {
      const entry = farewell.current;
      if (entry) setTimeout(() => push(entry));
    },
    [push],
  );

  return (entry) => {
    farewell.current = entry;
  };
}

/** The mounted overlays of each provider; the newest is last. */
const overlays = new Map<NoticeBannersStackContextValue, readonly object[]>();
const overlayChanges = createListeners();

/**
 * Whether this overlay is the one that shows the banners. A dialog has its own, which lies above the screen's. So each
 * banner is shown, read out and timed only once.
 */
export function useIsFrontOverlay(): boolean {
  const owner = useNoticeBannersStackContext();
  const [self] = useState(() => ({}));

  useLayoutEffect(() => {
    const update = (change: (others: readonly object[]) => readonly object[]) => {
      const rest = change((overlays.get(owner) ?? []).filter((overlay) => overlay !== self));
      if (rest.length > 0) overlays.set(owner, rest);
      else overlays.delete(owner);
      overlayChanges.tell();
    };
    update((others) => [...others, self]);
    return () => update((others) => others);
  }, [owner, self]);

  return useSyncExternalStore(overlayChanges.follow, () => overlays.get(owner)?.at(-1) === self);
}

export type NoticeBannersStackProviderProps = {
  /** The first content of the stack, newest first. */
  initialBanners?: readonly NoticeBannerEntry[];
  children?: ReactNode;
};

/** Holds the short messages that any screen may show. */
export function NoticeBannersStackProvider({ initialBanners = [], children }: NoticeBannersStackProviderProps) {
  const [{ stack }, update] = useState<StackState>({ stack: initialBanners, isEnabled: true });
  const [operations] = useState(() => makeStackOperations(update));
  return (
    <OperationsContext value={operations}>
      <StackContext value={stack}>{children}</StackContext>
    </OperationsContext>
  );
}

type StackState = { stack: readonly NoticeBannerEntry[]; isEnabled: boolean };

type Update = (change: (state: StackState) => StackState) => void;

let generatedIds = 0;

function makeId(): string {
  generatedIds += 1;
  return `notice-banner-${generatedIds}`;
}

/** Each change starts from what the one before it left, also when several are made before the next drawing. */
function makeStackOperations(update: Update): NoticeBannersStackContextValue {
  const keepOnly = (select: (stack: StackState['stack']) => StackState['stack']) =>
    update((state) => {
      const stack = select(state.stack);
      return stack.length === state.stack.length ? state : { ...state, stack };
    });
  const setIsEnabled = (isEnabled: boolean) => update((state) => ({ ...state, isEnabled }));

  const push: NoticeBannersStackContextValue['push'] = (entry, preventDuplicates = false) => {
    const key = entry.id ?? '';
    const banner = { ...entry, id: entry.id ?? makeId() };
    update((state) => {
      const isHeldBack = !state.isEnabled || (preventDuplicates && state.stack.some(({ id }) => id === key));
      if (isHeldBack) return state;
      return { ...state, stack: [banner, ...state.stack] };
    });
  };
  const remove: NoticeBannersStackContextValue['remove'] = (removed) =>
    keepOnly((stack) => stack.filter((entry) => entry !== removed && entry.id !== removed));

  return {
    push,
    replace(entry) {
      remove(entry.id);
      push(entry);
    },
    pop: () => keepOnly((stack) => stack.slice(1)),
    remove,
    clear: () => keepOnly(() => []),
    enable: () => setIsEnabled(true),
    disable: () => setIsEnabled(false),
  };
}
