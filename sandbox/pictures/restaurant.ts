import { Canvas } from './canvas.ts';

export function drawRestaurant(slug: string): string {
  const canvas = new Canvas(slug);
  canvas.add('<rect width="1600" height="900" fill="#dfe8d8"/>');
  return canvas.toSvg(1600, 900);
}
