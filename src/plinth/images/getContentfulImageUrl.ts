import { addHttpsProtocolToURL } from './addHttpsProtocolToURL';
import { MAX_DPR_SETTING } from './pixelScale';

/** The content service's own names: width, height, radius, quality, format, fit, focus, background. */
export type ContentfulImageOptions = Readonly<
  Partial<Record<'w' | 'h' | 'r' | 'q' | 'fm' | 'fit' | 'f' | 'bg', string | number>>
>;

const scaledKeys = ['w', 'h', 'r'];

function formatOption(key: string, value: string | number, scale: number): string {
  if (typeof value === 'number' && scaledKeys.includes(key)) return `${key}=${Math.round(value * scale)}`;
  return key === 'bg' ? `${key}=rgb:${value}` : `${key}=${value}`;
}

export function getContentfulImageUrl(url: string, options: ContentfulImageOptions = {}, scale = 1): string {
  const query = Object.entries({ q: 70, ...options })
    .map(([key, value]) => formatOption(key, value, Math.min(scale, MAX_DPR_SETTING)))
    .join('&');
  // A picture that was resized elsewhere brings a query of its own.
  return `${addHttpsProtocolToURL(url)}${url.includes('?') ? '&' : '?'}${query}`;
}
