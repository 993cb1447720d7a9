import { useEffect, useState } from 'react';

import { fontFiles } from './fontFiles';
import { FONTS } from './fonts';
import latinSansBold from './latin/EncodeSans-Bold.woff2';
import latinSansRegular from './latin/EncodeSans-Regular.woff2';
import latinSerifLight from './latin/Fraunces-Light.woff2';

/**
 * What every first page is set in, cut down to the letters of English and its neighbors: a third of the size. The page
 * waits for these, so that no text changes its shape under the eye.
 */
const latinFiles = new Map([
  [fontFiles[FONTS.OSTREL_SANS_TEXT_REGULAR], latinSansRegular],
  [fontFiles[FONTS.OSTREL_SANS_TEXT_BOLD], latinSansBold],
  [fontFiles[FONTS.OSTREL_SERIF_LIGHT], latinSerifLight],
]);
const LATIN = 'U+0-FF, U+131, U+152-153, U+2BB-2BC, U+2C6, U+2DA, U+2DC, U+2000-206F, U+20AC, U+2122, U+2212, U+2215';

function createFace(name: string, file: number | string, unicodeRange?: string): FontFace {
  // Each face is one cut. Without the weights a browser would thicken it where a bolder one is asked for as well.
  return new FontFace(name, `url("${file}")`, { weight: '100 900', ...(unicodeRange && { unicodeRange }) });
}

/** A typeface asks for its file only when the running script pauses: that is a second later on a slow phone. */
function askAtOnce(file: string): void {
  const link = document.createElement('link');
  document.head.append(Object.assign(link, { rel: 'preload', as: 'font', crossOrigin: 'anonymous', href: file }));
}

/** Makes all names known. The browser itself fetches the other files when a text first uses them. */
async function loadFonts(): Promise<void> {
  for (const file of latinFiles.values()) askAtOnce(file);
  const firstFaces = [];
  for (const [name, file] of Object.entries(fontFiles)) {
    document.fonts.add(createFace(name, file));
    const latinFile = latinFiles.get(file);
    if (!latinFile) continue;
    // The last one added goes first, for the letters that it has.
    const face = createFace(name, latinFile, LATIN);
    document.fonts.add(face);
    firstFaces.push(face);
  }
  await Promise.all(firstFaces.map((face) => face.load()));
}

let loading: Promise<void> | undefined;

/** Fetches the typefaces once, whoever asks first. */
export function loadOrderAppFonts(): Promise<void> {
  loading ??= loadFonts();
  return loading;
}

export function useOrderAppFonts(): [isLoaded: boolean, error: Error | null] {
  const [result, setResult] = useState<[boolean, Error | null]>([false, null]);

  useEffect(() => {
    loadOrderAppFonts().then(
      () => setResult([true, null]),
      (error: unknown) => setResult([false, error instanceof Error ? error : new Error(String(error))]),
    );
  }, []);

  return result;
}
