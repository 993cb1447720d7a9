import { useEffect, useState } from 'react';

import { fontFiles } from './fontFiles';
import { FONTS } from './fonts';

/** What every first page is set in. The page waits for these, so that no text changes its shape under the eye. */
const firstFonts: ReadonlySet<string> = new Set([
  FONTS.OSTREL_SANS_TEXT_REGULAR,
  FONTS.OSTREL_SANS_TEXT_BOLD,
  FONTS.OSTREL_SERIF_LIGHT,
]);

/** Each face is one cut. Without this a browser would thicken it where a bolder weight is asked for as well. */
const anyWeight = { weight: '100 900' };

/** Makes all names known. The browser itself fetches the other files when a text first uses them. */
async function loadFonts(): Promise<void> {
  const faces = Object.entries(fontFiles).map(([name, file]) => new FontFace(name, `url("${file}")`, anyWeight));
  for (const face of faces) document.fonts.add(face);
  await Promise.all(faces.filter(({ family }) => firstFonts.has(family)).map((face) => face.load()));
}

let loading: Promise<void> | undefined;

export function useOrderAppFonts(): [isLoaded: boolean, error: Error | null] {
  const [result, setResult] = useState<[boolean, Error | null]>([false, null]);

  useEffect(() => {
    loading ??= loadFonts();
    loading.then(
      () => setResult([true, null]),
      (error: unknown) => setResult([false, error instanceof Error ? error : new Error(String(error))]),
    );
  }, []);

  return result;
}
