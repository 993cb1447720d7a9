import { PixelRatio } from 'react-native';

/** Gives the address of a film. The content service resizes only pictures, so there are no options. */
export const getContentfulVideoUrl = addHttpsProtocolToURL;

/** Adds the scheme to an address. The content service leaves it out, and a phone can't open such an address. */
export function addHttpsProtocolToURL(url: string): string {
  return url.startsWith('//') ? `https:${url}` : url;
}

/** One step of a transformation. Lengths are in points; values up to 1 are shares of the picture. */
type CloudinaryTransformation = Readonly<{
  crop?: 'crop' | 'fill' | 'fit' | 'scale';
  height?: number;
  width?: number;
  /** Where the crop begins. */
  x?: number;
  y?: number;
}>;

/** One step, or several steps in order. */
export type CloudinaryConfig = CloudinaryTransformation | readonly CloudinaryTransformation[];

/** The service reads its steps from the address: `…/image/upload/<step>/<step>/<picture>`. */
const serviceAddress = /^(.+\/image\/upload\/)(.+)$/;

function toPixels(length: number): number {
  return length > 1 ? Math.round(length * getPixelScale()) : length;
}

function formatStep({ crop, ...lengths }: CloudinaryTransformation): string {
  const { height: h, width: w, x, y } = lengths;
  const parts = Object.entries({ h, w, x, y }).map(([name, length]) => length && `${name}_${toPixels(length)}`);
  return [crop && `c_${crop}`, ...parts].filter(Boolean).join(',');
}

/** The address of the transformed picture, as sharp as this screen can show it. */
export function getCloudinaryUrl(baseUrl: string, config: CloudinaryConfig): string {
  const steps = [config].flat();
  const [, service, picture] = serviceAddress.exec(baseUrl) ?? [];
  if (service) return `${service}${[...steps.map(formatStep), 'f_webp,q_auto', picture].join('/')}`;

  // Pictures from other servers can't be cropped, but their server may support a width.
  const width = steps.findLast((step) => step.width && step.width > 1)?.width;
  if (!width || !/^(https?:)?\/\//.test(baseUrl)) return baseUrl;
  return `${baseUrl}${baseUrl.includes('?') ? '&' : '?'}w=${toPixels(width)}`;
}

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
  // The address of an already resized picture has a query.
  return `${addHttpsProtocolToURL(url)}${url.includes('?') ? '&' : '?'}${query}`;
}

/** Above twice the size, a picture gets larger files, but no visible sharpness. */
export const MAX_DPR_SETTING = 2;

/** How many pixels this screen needs for one point of a picture. */
function getPixelScale(): number {
  return Math.min(Math.ceil(PixelRatio.get()), MAX_DPR_SETTING);
}
