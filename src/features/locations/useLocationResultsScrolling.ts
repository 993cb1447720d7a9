import { type RefObject, useEffect, useEffectEvent, useRef, useState } from 'react';
import type { HostInstance, ScrollViewInstance } from 'react-native';

import { measureLayoutPosition } from '@/device/measuring/measureLayoutPosition';
import { useReduceMotionStatus } from '@/plinth/loading';

/** Scrolls to the card of the map's highlighted pin. The cards report when they are laid out and removed. */
export function useLocationResultsScrolling(activePinLocationId: string | undefined) {
  const listScrollViewRef = useRef<ScrollViewInstance>(null);
  // The scroller keeps its own state outside React, so that no card's arrival causes a render.
  const [{ scrollTo, ...handlers }] = useState(() => makeListScroller(listScrollViewRef));
  const isStill = useReduceMotionStatus() === 'enabled';
  const scrollToCard = useEffectEvent((id: string | undefined) => scrollTo(id, !isStill));

  useEffect(() => scrollToCard(activePinLocationId), [activePinLocationId]);

  return { listScrollViewRef, ...handlers };
}

type Card = RefObject<HostInstance | null>;

/** Scrolls a list to its cards. A card is measured only then, because the cards above it may still change. */
function makeListScroller(list: RefObject<ScrollViewInstance | null>) {
  const cards = new Map<string, Card>();
  let aim: { id: string; isAnimated: boolean } | undefined;

  async function approach() {
    if (!aim || !list.current) return;
    const current = aim;
    const card = cards.get(current.id);
    if (!card?.current) return;
    const position = await measureLayoutPosition(list, card);
    // During the measurement, the card may have been removed, or the customer may have chosen another one.
    if (!position || aim !== current || cards.get(current.id) !== card) return;
    aim = undefined;
    list.current?.scrollTo({ y: position.y, animated: current.isAnimated });
  }

  return {
    /** Goes to the top first, and then to the card as soon as it is in the list. */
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
