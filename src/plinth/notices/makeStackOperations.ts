/*
 * Builds the functions that change a stack of notices, on top of an `update` that the caller
 * supplies. The stack itself isn't held here: each operation hands `update` a function from the
 * old state to the new one, so calls take effect in their order. New banners go in at index 0,
 * which is also the end that `pop` takes from.
 */
import type { NoticeBannerEntry } from './NoticeBannerEntry';
import type { NoticeBannersStackContextValue } from './NoticeBannersStackContext';

export type StackState = { stack: readonly NoticeBannerEntry[]; isEnabled: boolean };

type Update = (change: (state: StackState) => StackState) => void;

let generatedIds = 0;

function makeId(): string {
  generatedIds += 1;
  return `notice-banner-${generatedIds}`;
}

/** Each change starts from what the one before it left, also when several are made before the next drawing. */
export function makeStackOperations(update: Update): Omit<NoticeBannersStackContextValue, 'stack'> {
  // `select` may only drop banners, because an equal length counts as no change and gives back the
  // same state object.
  const keepOnly = (select: (stack: StackState['stack']) => StackState['stack']) =>
    update((state) => {
      const stack = select(state.stack);
      return stack.length === state.stack.length ? state : { ...state, stack };
    });
  const setIsEnabled = (isEnabled: boolean) => update((state) => ({ ...state, isEnabled }));

  return {
    push(entry, preventDuplicates = false) {
      const key = entry.id ?? '';
      // The id is made outside the change, so a change that runs twice still adds the same banner.
      const banner = { ...entry, id: entry.id ?? makeId() };
      update((state) => {
        const isHeldBack = !state.isEnabled || (preventDuplicates && state.stack.some(({ id }) => id === key));
        return isHeldBack ? state : { ...state, stack: [banner, ...state.stack] };
      });
    },
    pop: () => keepOnly((stack) => stack.slice(1)),
    remove: (removedId) => keepOnly((stack) => stack.filter(({ id }) => id !== removedId)),
    clear: () => keepOnly(() => []),
    enable: () => setIsEnabled(true),
    disable: () => setIsEnabled(false),
  };
}
