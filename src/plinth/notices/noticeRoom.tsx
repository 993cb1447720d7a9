import { NavigationContext } from 'expo-router/react-navigation';
import {
  createContext,
  type PropsWithChildren,
  type RefObject,
  use,
  useEffectEvent,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import type { HostInstance } from 'react-native';

import { measureElementInWindow, type WindowMeasurement } from '@/device/measuring/measureElement';

import { getKeyboardTop } from '../keyboard/deviceKeyboard';
import { SIZES } from '../theme/sizes';

type ViewRef = RefObject<HostInstance | null>;

type Manner = {
  /** The distance to a notice, in px. */
  margin?: number;
  /** Whether notices may cover the middle. An outside page has its controls at the top and bottom. */
  isOnlyEnds?: boolean;
};

/** A part of the screen that notices must not cover. */
type Frame = Manner & {
  view: ViewRef;
  /** Tells whether its screen is the open one. */
  checkIsOpen: () => boolean;
  /** The dialogs that contain it. */
  layers: readonly Dialog[];
  dialog?: Dialog;
};

type Dialog = {
  /** Whether nothing else on the screen can be reached. */
  coversAll: boolean;
};

/** These parts are measured only while there is a notice. */
const frames = new Set<Frame>();

const LayersContext = createContext<readonly Dialog[]>([]);

/**
 * Keeps notices from covering a view, such as a header or a floating button. Gives the ref for the view, unless the
 * caller passes one.
 */
export function useKeptInView(isOn = true, manner?: Manner, ref?: ViewRef): ViewRef {
  const ownRef = useRef<HostInstance>(null);
  const view = ref ?? ownRef;
  useFrame(view, isOn, manner);
  return view;
}

function useFrame(view: ViewRef, isOn: boolean, { margin, isOnlyEnds }: Manner = {}, dialog?: Dialog): void {
  const layers = use(LayersContext);
  const navigation = use(NavigationContext);

  useLayoutEffect(() => {
    if (!isOn) return;
    const checkIsOpen = () => navigation?.isFocused() ?? true;
    const frame = { view, margin, isOnlyEnds, layers, dialog, checkIsOpen };
    frames.add(frame);
    return () => {
      frames.delete(frame);
    };
  }, [view, isOn, margin, isOnlyEnds, dialog, layers, navigation]);
}

type DialogFrameProps = PropsWithChildren<
  Partial<Dialog> & {
    /** The panel of a dialog, sheet or drawer. */
    view: ViewRef;
    isUp: boolean;
    /** Whether the dialog is a page at the moment, which notices treat as any other. */
    isPage?: boolean;
  }
>;

/** Wraps a dialog's content. Notices are placed beside the dialog if possible, and may cover the content below it. */
export function DialogFrame({ view, isUp, coversAll = true, isPage = false, children }: DialogFrameProps) {
  const outerLayers = use(LayersContext);
  const [dialog] = useState<Dialog>({ coversAll });
  const [layers] = useState([...outerLayers, dialog]);
  useFrame(view, isUp && !isPage, undefined, dialog);
  return <LayersContext value={isPage ? outerLayers : layers}>{children}</LayersContext>;
}

type Edge = 'top' | 'bottom';

export type NoticePlace = {
  /** The distance from the edge, in px. */
  offset: number;
  /** The distances from the sides, in px. */
  left: number;
  right: number;
};

/** The smallest width in px at which a notice can be read. */
const NARROWEST_NOTICE = 180;

/** The height of a header or of a row with buttons, in px. */
const LINE_HEIGHT = SIZES[20];

/**
 * Finds the place nearest to the edge at which a notice covers none of these parts. `getHeight` gives the notice's height
 * at a width.
 */
export function findNoticePlace(
  edge: Edge,
  area: WindowMeasurement,
  getHeight: (width: number) => number,
): NoticePlace {
  const areaEnd = area.y + area.height;
  const keyboard = edge === 'bottom' ? Math.max(0, areaEnd - getKeyboardTop()) : 0;

  const measure = ({ view, margin = 0, isOnlyEnds }: Frame) => {
    const place = measureElementInWindow(view);
    // A layer for floating buttons may be empty.
    if (!place?.height || !view.current?.childElementCount) return [];
    const start = (edge === 'top' ? place.y - area.y : areaEnd - place.y - place.height) - margin;
    const end = start + place.height + 2 * margin;
    const sides = { from: place.x - area.x, to: place.x - area.x + place.width };
    if (!isOnlyEnds) return [{ ...sides, start, end }];
    return [
      { ...sides, start, end: start + LINE_HEIGHT },
      { ...sides, start: end - LINE_HEIGHT, end },
    ];
  };
  const passBy = (obstacles: ReturnType<typeof measure>, from = 0, to = area.width) => {
    const height = getHeight(to - from);
    let offset = keyboard;
    let isFree = true;
    for (const other of [...obstacles].sort((one, next) => one.start - next.start)) {
      const isBeside = other.from >= to || other.to <= from;
      if (isBeside || other.start >= offset + height || other.end <= offset) continue;
      if (other.end + height <= area.height) offset = other.end;
      else isFree = false;
    }
    return { isFree, place: { offset, left: from, right: area.width - to } };
  };
  /** Prefers the whole width, and else the widest place to the left or right of a part. */
  const findFree = (frames: readonly Frame[], minWidth: number) => {
    const obstacles = frames.flatMap(measure);
    return [
      { from: 0, to: area.width },
      ...obstacles.flatMap(({ from, to }) => [
        { from: 0, to: from },
        { from: to, to: area.width },
      ]),
    ]
      .filter(({ from, to }) => from >= 0 && to <= area.width && to - from >= minWidth)
      .sort((one, other) => other.to - other.from - (one.to - one.from))
      .map(({ from, to }) => passBy(obstacles, from, to))
      .find(({ isFree }) => isFree)?.place;
  };

  const ofScreen = [...frames].filter(({ checkIsOpen }) => checkIsOpen());
  const dialogs = ofScreen.map(({ dialog }) => dialog);
  // A closed sheet may keep its content mounted.
  const open = ofScreen.filter(({ layers }) => layers.every((layer) => dialogs.includes(layer)));
  // The innermost open dialog counts. The list's order isn't enough, because inner dialogs may be added first.
  const depth = Math.max(...open.map(({ dialog, layers }) => (dialog ? layers.length : 0)));
  const top = open.findLast(({ dialog, layers }) => dialog && layers.length === depth);
  const { dialog } = top ?? {};
  const reachable = dialog?.coversAll ? open.filter((frame) => frame === top || frame.layers.includes(dialog)) : open;
  // A notice may cover a dialog's text. Its title has a button to close it. Those at its end keep themselves in view.
  const controls = reachable.flatMap((frame) => {
    if (frame !== top) return [frame];
    return edge === 'top' ? [{ ...frame, isOnlyEnds: true }] : [];
  });
  return (
    findFree(reachable, NARROWEST_NOTICE) ??
    findFree(controls, NARROWEST_NOTICE) ??
    // On a low screen, there may be no such place. Then the notice covers the part that is farthest from the edge.
    passBy(controls.flatMap(measure)).place
  );
}

/** The interval in ms at which the parts are measured again. So they needn't report when they move, load or open. */
const LOOK_INTERVAL = 100;

/**
 * Keeps a notice's place free of these parts while it is shown. `getHeight` gives the notice's height from its measured
 * height at an offset from the edge.
 */
export function useNoticePlace(edge: Edge, getHeight: (measuredHeight: number, offset: number) => number) {
  const area = useRef<HostInstance>(null);
  const notice = useRef<HostInstance>(null);
  /** By width: in a narrow place, the notice has more lines. */
  const heights = useRef(new Map<number, number>());
  const [place, setPlace] = useState<NoticePlace & { hasMoved: boolean }>();

  const look = useEffectEvent(() => {
    const room = measureElementInWindow(area);
    const measured = measureElementInWindow(notice);
    if (!room || !measured) return;
    const height = getHeight(measured.height, place?.offset ?? 0);
    const known = heights.current;
    // Another notice has come.
    if (known.has(measured.width) && known.get(measured.width) !== height) known.clear();
    known.set(measured.width, height);
    const next = findNoticePlace(edge, room, (width) => known.get(width) ?? height);
    if (next.offset === place?.offset && next.left === place.left && next.right === place.right) return;
    setPlace({ ...next, hasMoved: place !== undefined });
  });
  useLayoutEffect(() => {
    look();
    const timer = setInterval(() => look(), LOOK_INTERVAL);
    return () => clearInterval(timer);
  }, []);

  return { area, notice, place };
}
