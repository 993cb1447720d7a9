import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { ScrollViewInstance } from 'react-native';
import { useAnimatedReaction, useAnimatedRef, useScrollOffset } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { useReduceMotionStatus } from '../loading/useReduceMotionStatus';
import { makeScrollspy } from './makeScrollspy';

export type ScrollspyOptions = {
  /** The section to start with: the list scrolls there as soon as it can. */
  defaultTargetId?: string;
  /** Called with each section that becomes the active one. */
  onActiveTargetIdChange?: (targetId: string) => void;
};

/** Joins a list of sections to the strip of links above it: hand on what it returns to the pieces of `Scrollspy`. */
export function useScrollspy({ defaultTargetId, onActiveTargetIdChange }: ScrollspyOptions = {}) {
  const isStill = useReduceMotionStatus() === 'enabled';
  const scrollViewRef = useAnimatedRef<ScrollViewInstance>();
  const navScrollViewRef = useRef<ScrollViewInstance>(null);
  const scrollOffset = useScrollOffset(scrollViewRef);
  const [activeTargetId, setActiveTargetId] = useState(defaultTargetId);
  const [{ follow, scrollTo, ...handlers }] = useState(() =>
    makeScrollspy({ scrollViewRef, defaultTargetId, onActiveTargetIdChange: setActiveTargetId }),
  );

  useAnimatedReaction(
    () => scrollOffset.get(),
    (offset) => scheduleOnRN(follow, offset),
  );

  const reportedTargetId = useRef(defaultTargetId);
  const report = useEffectEvent((targetId: string | undefined) => {
    if (targetId === undefined || targetId === reportedTargetId.current) return;
    reportedTargetId.current = targetId;
    onActiveTargetIdChange?.(targetId);
  });
  useEffect(() => report(activeTargetId), [activeTargetId]);

  return {
    ...handlers,
    activeTargetId,
    scrollViewRef,
    navScrollViewRef,
    /** On the UI thread. */
    scrollOffset,
    /** Jumps there when not `animated`: for a list that the guest doesn't see on its way. */
    scrollTo: (targetId: string, { animated = true } = {}) => scrollTo(targetId, animated && !isStill),
  };
}

export type ScrollspyState = ReturnType<typeof useScrollspy>;
