import { getPixelScale } from './pixelScale';

/** One step of a transformation. Lengths are in points; those up to 1 are shares of the picture. */
export type CloudinaryTransformation = Readonly<{
  crop?: 'crop' | 'fill' | 'fit' | 'scale';
  height?: number;
  width?: number;
}>;

/** One step, or several in order. */
export type CloudinaryConfig = CloudinaryTransformation | readonly CloudinaryTransformation[];

/** The service reads its steps from the address: `…/image/upload/<step>/<step>/<picture>`. */
const serviceAddress = /^(.+\/image\/upload\/)(.+)$/;

function toPixels(length: number): number {
  return length > 1 ? Math.round(length * getPixelScale()) : length;
}

function formatStep({ crop, height, width }: CloudinaryTransformation): string {
  const parts = [crop && `c_${crop}`, height && `h_${toPixels(height)}`, width && `w_${toPixels(width)}`];
  return parts.filter(Boolean).join(',');
}

/** The address of the transformed picture, as sharp as this screen can show it. */
export function getCloudinaryUrl(baseUrl: string, config: CloudinaryConfig): string {
  const steps = [config].flat();
  const [, service, picture] = serviceAddress.exec(baseUrl) ?? [];
  if (service) return `${service}${[...steps.map(formatStep), 'f_webp,q_auto', picture].join('/')}`;

  // Pictures from elsewhere can't be cropped, but their server may know how wide they are needed.
  const width = steps.findLast((step) => step.width && step.width > 1)?.width;
  if (!width || !/^(https?:)?\/\//.test(baseUrl)) return baseUrl;
  return `${baseUrl}${baseUrl.includes('?') ? '&' : '?'}w=${toPixels(width)}`;
}
