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
  /** Between it and a notice, in px. */
  margin?: number;
  /** Only its first and its last line have to stay in view: there, pages from elsewhere have their controls. */
  isOnlyEnds?: boolean;
};

/** A part of the screen that has to stay in view and in reach. */
type Frame = Manner & {
  view: ViewRef;
  /** Whether its screen is the one that is open. */
  checkIsOpen: () => boolean;
  /** The dialogs that it lies in. */
  layers: readonly Dialog[];
  dialog?: Dialog;
};

type Dialog = {
  /** The screen has nothing else that can be reached. */
  coversAll: boolean;
};

/** They cost nothing until there is a notice: only then they are measured. */
const frames = new Set<Frame>();

const LayersContext = createContext<readonly Dialog[]>([]);

/**
 * For the view of what has to stay in reach, such as a header or a floating button: notices stand beside it. Gives the
 * view its ref, unless it has one already.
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
  }
>;

/** Goes around what a dialog holds: notices stand beside the dialog if they can, and may lie on what it covers. */
export function DialogFrame({ view, isUp, coversAll = true, children }: DialogFrameProps) {
  const outerLayers = use(LayersContext);
  const [dialog] = useState<Dialog>({ coversAll });
  const [layers] = useState([...outerLayers, dialog]);
  useFrame(view, isUp, undefined, dialog);
  return <LayersContext value={layers}>{children}</LayersContext>;
}

type Edge = 'top' | 'bottom';

export type NoticePlace = {
  /** From the edge, in px. */
  offset: number;
  /** From the right, in px. */
  right: number;
};

/** In px: a notice that stands to the left of a dialog has at least that. */
const NARROWEST_NOTICE = 300;

/** The height of a header or of a row with buttons, in px. */
const LINE_HEIGHT = SIZES[20];

/** Finds the place nearest to the edge that hides nothing of what has to stay in view. */
export function findNoticePlace(edge: Edge, area: WindowMeasurement, height: number): NoticePlace {
  const areaEnd = area.y + area.height;
  const keyboard = edge === 'bottom' ? Math.max(0, areaEnd - getKeyboardTop()) : 0;

  const getSpans = ({ view, margin = 0, isOnlyEnds }: Frame) => {
    const place = measureElementInWindow(view);
    // A layer for floating buttons may have none.
    if (!place?.height || !view.current?.childElementCount) return [];
    const start = (edge === 'top' ? place.y - area.y : areaEnd - place.y - place.height) - margin;
    const end = start + place.height + 2 * margin;
    if (!isOnlyEnds) return [{ start, end }];
    return [
      { start, end: start + LINE_HEIGHT },
      { start: end - LINE_HEIGHT, end },
    ];
  };
  /** On a low screen, what is farthest from the edge may have to be hidden. */
  const passBy = (obstacles: readonly Frame[]) => {
    let offset = keyboard;
    let isFree = true;
    for (const { start, end } of obstacles.flatMap(getSpans).sort((one, other) => one.start - other.start)) {
      if (start >= offset + height || end <= offset) continue;
      if (end + height <= area.height) offset = end;
      else isFree = false;
    }
    return { offset, isFree };
  };

  const ofScreen = [...frames].filter(({ checkIsOpen }) => checkIsOpen());
  const dialogs = ofScreen.map(({ dialog }) => dialog);
  // A closed sheet may keep what it holds.
  const open = ofScreen.filter(({ layers }) => layers.every((layer) => dialogs.includes(layer)));
  // The inner ones are drawn first, and may have come first.
  const depth = Math.max(...open.map(({ dialog, layers }) => (dialog ? layers.length : 0)));
  const top = open.findLast(({ dialog, layers }) => dialog && layers.length === depth);
  if (!top?.dialog) return { offset: passBy(open).offset, right: 0 };

  const { dialog } = top;
  const content = open.filter(({ layers }) => layers.includes(dialog));
  const besideAll = dialog.coversAll ? undefined : passBy(open);
  const beside = besideAll?.isFree ? besideAll : passBy([top, ...content]);
  if (beside.isFree) return { offset: beside.offset, right: 0 };

  const left = (measureElementInWindow(top.view)?.x ?? 0) - area.x;
  if (left >= NARROWEST_NOTICE) return { offset: keyboard, right: area.width - left };
  // Its title has a button to close it. Those at its end keep themselves in view.
  const ends = edge === 'top' ? [{ ...top, isOnlyEnds: true }] : [];
  return { offset: passBy([...ends, ...content]).offset, right: 0 };
}

/** In ms. What moves, loads or opens while there is a notice needn't tell: to look again is cheaper. */
const LOOK_INTERVAL = 100;

/**
 * Keeps a notice beside what has to stay in view, as long as it is drawn. `getHeight` tells how high it would be at its
 * edge.
 */
export function useNoticePlace(edge: Edge, getHeight: (measuredHeight: number, offset: number) => number) {
  const area = useRef<HostInstance>(null);
  const notice = useRef<HostInstance>(null);
  const [place, setPlace] = useState<NoticePlace & { hasMoved: boolean }>();

  const look = useEffectEvent(() => {
    const room = measureElementInWindow(area);
    const measured = measureElementInWindow(notice);
    if (!room || !measured) return;
    const next = findNoticePlace(edge, room, getHeight(measured.height, place?.offset ?? 0));
    if (next.offset === place?.offset && next.right === place.right) return;
    setPlace({ ...next, hasMoved: place !== undefined });
  });
  useLayoutEffect(() => {
    look();
    const timer = setInterval(() => look(), LOOK_INTERVAL);
    return () => clearInterval(timer);
  }, []);

  return { area, notice, place };
}
