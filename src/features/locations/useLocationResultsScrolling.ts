import { type RefObject, useEffect, useEffectEvent, useRef, useState } from 'react';
import type { HostInstance, ScrollViewInstance } from 'react-native';

import { measureLayoutPosition } from '@/device/measuring/measureLayoutPosition';
import { useReduceMotionStatus } from '@/plinth/loading';

/** Brings the card of the map's highlighted pin into view. The cards tell when they are laid out and when they go. */
export function useLocationResultsScrolling(activePinLocationId: string | undefined) {
  const listScrollViewRef = useRef<ScrollViewInstance>(null);
  // Kept beside what is drawn: a card that comes or goes draws nothing anew.
  const [{ scrollTo, ...handlers }] = useState(() => makeListScroller(listScrollViewRef));
  const isStill = useReduceMotionStatus() === 'enabled';
  const scrollToCard = useEffectEvent((id: string | undefined) => scrollTo(id, !isStill));

  useEffect(() => scrollToCard(activePinLocationId), [activePinLocationId]);

  return { listScrollViewRef, ...handlers };
}

type Card = RefObject<HostInstance | null>;

/** Takes a list to its cards. Where one lies is measured on the way there: until then the cards above it may change. */
function makeListScroller(list: RefObject<ScrollViewInstance | null>) {
  const cards = new Map<string, Card>();
  let aim: { id: string; isAnimated: boolean } | undefined;

  async function approach() {
    if (!aim || !list.current) return;
    const current = aim;
    const card = cards.get(current.id);
    if (!card?.current) return;
    const position = await measureLayoutPosition(list, card);
    // Meanwhile the card may have gone, or the customer may want another.
    if (!position || aim !== current || cards.get(current.id) !== card) return;
    aim = undefined;
    list.current?.scrollTo({ y: position.y, animated: current.isAnimated });
  }

  return {
    /** Starts at the top, and stays there for as long as no such card is in the list. */
    scrollTo(id: string | undefined, isAnimated: boolean): void {
      aim = id === undefined ? undefined : { id, isAnimated };
      list.current?.scrollTo({ y: 0, animated: false });
      approach();
    },
    setListItemScrollPosition(card: Card, id: string): void {
      cards.set(id, card);
      if (id === aim?.id) approach();
    },
    deleteListItemScrollPosition(id: string): void {
      cards.delete(id);
    },
  };
}
