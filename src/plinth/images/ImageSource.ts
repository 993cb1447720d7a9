/** An address with what else the platform's image reads, such as the picture's own size. */
export type ImageSourceRecord = { uri?: string; scale?: number; width?: number; height?: number };

/** A packaged picture, an address or a record. */
export type SingleImageSource = number | string | ImageSourceRecord;

/** One picture, or a list of its variants for screens of pixel ratio 1, 2, … */
export type ImageSource = SingleImageSource | readonly SingleImageSource[];

export function isSourceList(source: ImageSource | undefined): source is readonly SingleImageSource[] {
  return Array.isArray(source);
}
