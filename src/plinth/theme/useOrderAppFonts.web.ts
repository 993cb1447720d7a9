import { useEffect, useState } from 'react';

import { fontFiles } from './fontFiles';
import { FONTS } from './fonts';
import latinSansBold from './latin/EncodeSans-Bold.woff2';
import latinSansRegular from './latin/EncodeSans-Regular.woff2';
import latinSerifLight from './latin/Fraunces-Light.woff2';

/**
 * The typefaces of every first page, reduced to the letters of English and similar languages: a third of the size. The
 * page waits for them, so that its text doesn't change its look after it appears.
 */
const latinFiles = new Map([
  [fontFiles[FONTS.OSTREL_SANS_TEXT_REGULAR], latinSansRegular],
  [fontFiles[FONTS.OSTREL_SANS_TEXT_BOLD], latinSansBold],
  [fontFiles[FONTS.OSTREL_SERIF_LIGHT], latinSerifLight],
]);
const LATIN = 'U+0-FF, U+131, U+152-153, U+2BB-2BC, U+2C6, U+2DA, U+2DC, U+2000-206F, U+20AC, U+2122, U+2212, U+2215';

function createFace(name: string, file: number | string, unicodeRange?: string): FontFace {
  // Each file has only one weight. Without this range, a browser would thicken the letters for a bolder style.
  return new FontFace(name, `url("${file}")`, { weight: '100 900', ...(unicodeRange && { unicodeRange }) });
}

/** Loads a file at once. A `FontFace` waits until the running script pauses: a second more on a slow phone. */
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
    // Of two faces with the same name, the browser uses the last one added, for the letters that it has.
    const face = createFace(name, latinFile, LATIN);
    document.fonts.add(face);
    firstFaces.push(face);
  }
  await Promise.all(firstFaces.map((face) => face.load()));
}

let loading: Promise<void> | undefined;

/** Loads the typefaces once, however often it is called. */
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
