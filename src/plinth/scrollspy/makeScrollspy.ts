import type { RefObject } from 'react';
import { Dimensions, type HostInstance, type ScrollViewInstance } from 'react-native';

import { findPositionInParent } from '@/device/measuring/findPositionInParent';
import { getBrowserElement } from '@/device/platform/platform';

/** The section to which the list scrolls, or at which it rests. It stays active until the guest scrolls. */
type Aim = {
  targetId: string;
  isAnimated: boolean;
  scrollOffset?: number;
  /** The shortest distance that the list has had to it, in px. */
  distance: number;
};

type ScrollspyOptions = {
  scrollViewRef: RefObject<ScrollViewInstance | null>;
  defaultTargetId: string | undefined;
  onActiveTargetIdChange: (targetId: string) => void;
};

/** Follows a scrolled list and tells which of its sections is being read. */
export function makeScrollspy({ scrollViewRef, defaultTargetId, onActiveTargetIdChange }: ScrollspyOptions) {
  const elements = new Map<string, RefObject<HostInstance | null>>();
  let sections: readonly SectionPlace[] = [];
  /** The window's width when the sections were measured. */
  let windowWidth = Dimensions.get('window').width;
  let viewHeight = 0;
  let contentHeight = 0;
  let scrollOffset = 0;
  let activeTargetId = defaultTargetId;
  let aim: Aim | undefined = defaultTargetId
    ? { targetId: defaultTargetId, isAnimated: false, distance: 0 }
    : undefined;
  let frame = 0;

  const activate = (targetId: string | undefined) => {
    if (targetId === undefined || targetId === activeTargetId) return;
    activeTargetId = targetId;
    onActiveTargetIdChange(targetId);
  };

  const getMaxScrollOffset = () => Math.max(0, contentHeight - viewHeight);
  const activateSectionInView = () => {
    const isActiveThere = activeTargetId !== undefined && elements.has(activeTargetId);
    const maxScrollOffset = getMaxScrollOffset();
    // When all sections are in view, scrolling tells nothing, so the pressed one stays active.
    if (maxScrollOffset < 1) activate(isActiveThere ? undefined : sections[0]?.id);
    else activate(findActiveSection({ sections, scrollOffset, maxScrollOffset }));
  };

  const moveTo = (current: Aim) => {
    const section = sections.find(({ id }) => id === current.targetId);
    if (!section) return;
    // Content above the first section is shown together with it, if there is space for both.
    const isFirst = section === sections[0] && section.top < viewHeight / 2;
    const y = isFirst ? 0 : Math.min(section.top, getMaxScrollOffset());
    // The sections may have moved while the list was scrolling. Otherwise there is nothing to do.
    if (current.scrollOffset !== undefined && Math.abs(current.scrollOffset - y) <= 1) return;
    current.scrollOffset = y;
    current.distance = Math.abs(scrollOffset - y);
    scrollViewRef.current?.scrollTo({ y, animated: current.isAnimated });
  };

  const measure = async () => {
    const list = scrollViewRef.current;
    if (!list) return;
    const places = [...elements].map(async ([id, { current: element }]) => {
      const position = element && (await findPositionInParent(list, element));
      return position ? [{ id, top: position.y }] : [];
    });
    sections = (await Promise.all(places)).flat().sort((first, second) => first.top - second.top);
    const { width } = Dimensions.get('window');
    // On a turned phone, the sections have other heights, so the old offset would show another section.
    if (width !== windowWidth && activeTargetId) aim = { targetId: activeTargetId, isAnimated: false, distance: 0 };
    windowWidth = width;
    if (aim && elements.has(aim.targetId)) {
      activate(aim.targetId);
      moveTo(aim);
      return;
    }
    // A target without an offset is a default section that may still appear. One with an offset has been removed.
    if (aim?.scrollOffset !== undefined) aim = undefined;
    activateSectionInView();
  };

  /** When a section changes its size or is removed, all later ones move, and not every platform reports that. */
  const measureSoon = () => {
    cancelAnimationFrame(frame);
    frame = requestAnimationFrame(measure);
  };

  return {
    /** Call this with each new scroll offset. */
    follow(offset: number) {
      if (offset === scrollOffset) return;
      scrollOffset = offset;
      // A browser moves the list by itself when the phone is turned.
      if (Dimensions.get('window').width !== windowWidth) return;
      if (aim?.scrollOffset !== undefined) {
        const distance = Math.abs(offset - aim.scrollOffset);
        if (distance <= aim.distance + 1) {
          aim.distance = Math.min(distance, aim.distance);
          return;
        }
      }
      aim = undefined;
      activateSectionInView();
    },
    scrollTo(targetId: string, isAnimated: boolean) {
      const element = elements.get(targetId);
      if (!element) return;
      // This moves the keyboard's focus, too, so that the next press of Tab reaches the section's first control.
      getBrowserElement(element.current)?.focus({ preventScroll: true });
      aim = { targetId, isAnimated, distance: 0 };
      activate(targetId);
      moveTo(aim);
    },
    measureCoordinates(targetId: string, element: RefObject<HostInstance | null>) {
      elements.set(targetId, element);
      measureSoon();
    },
    deregisterTarget(targetId: string) {
      elements.delete(targetId);
      measureSoon();
    },
    onScrollViewContentSizeChange(_width: number, height: number) {
      contentHeight = height;
      measureSoon();
    },
    onScrollViewLayout({ nativeEvent }: { nativeEvent: { layout: { height: number } } }) {
      viewHeight = nativeEvent.layout.height;
      measureSoon();
    },
  };
}

type SectionPlace = {
  id: string;
  /** Where it begins in the scrolled content, in px. */
  top: number;
};

type ScrollState = {
  /** The sections from the top down. */
  sections: readonly SectionPlace[];
  scrollOffset: number;
  /** The farthest that the list scrolls. */
  maxScrollOffset: number;
};

/** In px. A section becomes active when its heading is this close to the top of the view; short ones later. */
const READING_LINE = 96;

/**
 * The scroll offsets at which each section becomes active. The last sections may never reach the top of the view. They
 * share the rest of the way equally, so that each becomes active at some point.
 */
function getTurns({ sections, maxScrollOffset }: ScrollState): number[] {
  const turns = sections.map(({ top }, index) => {
    const heightBefore = top - (sections[index - 1]?.top ?? top);
    return top - Math.min(READING_LINE, heightBefore / 2);
  });
  const lastTurn = turns.at(-1) ?? 0;
  const lastReached = turns.findLast((turn) => turn < maxScrollOffset) ?? 0;
  const share = (maxScrollOffset - lastReached) / (lastTurn - lastReached);
  return turns.map((turn) => (turn < maxScrollOffset ? turn : lastReached + (turn - lastReached) * share));
}

export function findActiveSection(state: ScrollState): string | undefined {
  // Browsers round scroll offsets, so one px is added.
  const position = getTurns(state).findLastIndex((turn) => turn <= state.scrollOffset + 1);
  return state.sections[Math.max(0, position)]?.id;
}
