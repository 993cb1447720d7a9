import { type RefObject, useEffect, useEffectEvent, useRef } from 'react';
import type { HostInstance, ScrollViewInstance } from 'react-native';

import { findPositionInParent } from '@/device/measuring/findPositionInParent';

import { useReduceMotionStatus } from '../loading/useReduceMotionStatus';

export type NavScrollViewRef = RefObject<ScrollViewInstance | null>;

/** A link that is nearer to an edge of the strip counts as out of view, in px. */
const EDGE_MARGIN = 48;
/** What the platforms take to scroll so far, in ms. */
const SCROLL_TIME = 600;

/** Scrolls the strip to a link that becomes active, unless it is well in view already. */
export function useBringIntoView(isActive: boolean, navScrollViewRef: NavScrollViewRef | undefined) {
  const isStill = useReduceMotionStatus() === 'enabled';
  const linkRef = useRef<HostInstance>(null);

  const bringIntoView = async () => {
    const strip = navScrollViewRef?.current;
    const link = linkRef.current;
    if (!isActive || !strip || !link) return;
    const stripBox = strip.getBoundingClientRect();
    const linkBox = link.getBoundingClientRect();
    const left = linkBox.x - stripBox.x;
    if (left >= EDGE_MARGIN && left + linkBox.width <= stripBox.width - EDGE_MARGIN) return;
    const position = await findPositionInParent(strip, link);
    if (position) strip.scrollTo({ x: Math.max(0, position.x - EDGE_MARGIN), animated: !isStill });
  };

  const follow = useEffectEvent(bringIntoView);
  // biome-ignore lint/correctness/useExhaustiveDependencies: another link, or another strip
  useEffect(() => {
    follow();
    // The strip may still be on its way to the link before, and leave this one behind.
    const secondLook = setTimeout(() => follow(), SCROLL_TIME);
    return () => clearTimeout(secondLook);
  }, [isActive, navScrollViewRef]);

  return { linkRef, bringIntoView };
}
