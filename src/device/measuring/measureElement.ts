import type { RefObject } from 'react';
import { Dimensions, type HostInstance, Platform } from 'react-native';

type ElementMeasurement = {
  /** The position in the parent. */
  x: number;
  y: number;
  width: number;
  height: number;
  /** The position on the screen. */
  pageX: number;
  pageY: number;
};

/** Elements that an iPhone may draw as a sheet. */
const SHEETS = ['RN:RNSModalScreen', 'RN:ModalHostView'];

/** An iPhone measures from the sheet's top. The sheet ends at the screen's bottom, so its height tells the top. */
function getSheetTop(element: HostInstance): number {
  if (Platform.OS !== 'ios') return 0;
  let sheet = element.parentElement;
  while (sheet && !SHEETS.includes(sheet.tagName)) sheet = sheet.parentElement;
  return sheet ? Dimensions.get('window').height - sheet.getBoundingClientRect().height : 0;
}

export async function measureElement(ref: RefObject<HostInstance | null>): Promise<ElementMeasurement> {
  const element = ref.current;
  if (!element) throw new Error('Missing element reference.');
  return new Promise((resolve) => {
    element.measure((x, y, width, height, pageX, pageY) =>
      resolve({ x, y, width, height, pageX, pageY: pageY + getSheetTop(element) }),
    );
  });
}

/** Where a view is in the window. */
export type WindowMeasurement = { x: number; y: number; width: number; height: number };

/** Answers at once, so that a floating view stands in its place before the frame is drawn. */
export function measureElementInWindow(ref: RefObject<HostInstance | null>): WindowMeasurement | undefined {
  if (!ref.current) return undefined;
  const { x, y, width, height } = ref.current.getBoundingClientRect();
  return { x, y: y + getSheetTop(ref.current), width, height };
}
