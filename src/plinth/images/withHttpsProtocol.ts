/*
 * Completes addresses without a scheme in a string, a record or a list; packaged pictures pass
 * through.
 */
import { addHttpsProtocolToURL } from './addHttpsProtocolToURL';
import { type ImageSource, isSourceList, type SingleImageSource } from './ImageSource';

export function addHttpsProtocol(source: SingleImageSource): SingleImageSource {
  if (typeof source === 'string') return addHttpsProtocolToURL(source);
  // Copies the record, so that the caller's own stays unchanged.
  return typeof source === 'object' && source.uri ? { ...source, uri: addHttpsProtocolToURL(source.uri) } : source;
}

/** An empty source gives none. */
export function withHttpsProtocol(source: ImageSource | null | undefined): ImageSource | undefined {
  // This also drops 0, though it is a number.
  if (!source) return undefined;
  return isSourceList(source) ? source.map(addHttpsProtocol) : addHttpsProtocol(source);
}
