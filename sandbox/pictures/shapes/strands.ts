import type { Canvas } from '../canvas.ts';
import { type Point, pile, type Spot, smooth } from '../geometry.ts';
import type { Random } from '../random.ts';

export interface StrandLook {
  width: number;
  length: number;
  colours: readonly string[];
  /** How far a strand turns from end to end, in radians. */
  curl?: number;
  /** Space between strands. */
  gap?: number;
  shine?: number;
}

/** A curve that starts off in `angle` and keeps turning. */
export function curl(x: number, y: number, angle: number, length: number, turn: number): Point[] {
  const steps = 5;
  const points: Point[] = [];
  let [px, py, heading] = [x - Math.cos(angle) * length * 0.5, y - Math.sin(angle) * length * 0.5, angle - turn / 2];
  for (let i = 0; i < steps; i++) {
    points.push([px, py]);
    px += (Math.cos(heading) * length) / (steps - 1);
    py += (Math.sin(heading) * length) / (steps - 1);
    heading += turn / (steps - 1);
  }
  return points;
}

/** Shreds, noodles, ribbons: laid in a few layers, each with its own shadow. */
export function strands(canvas: Canvas, rng: Random, spot: Spot, look: StrandLook): void {
  // Long strands reach far beyond their middle.
  const r = spot.loose ? spot.r : Math.max(spot.r * 0.6, spot.r - look.length * 0.28);
  const places = pile(rng, { ...spot, r }, look.gap ?? look.width * 2.6);
  const layers = Math.min(places.length, spot.loose ? 5 : 12);
  for (let layer = 0; layer < layers; layer++) {
    let path = '';
    for (let i = layer; i < places.length; i += layers) {
      const [x, y] = places[i] ?? [spot.x, spot.y];
      const turn = rng.spread(look.curl ?? 1);
      path += smooth(curl(x, y, rng.turn(), look.length * rng.vary(0.25), turn), false);
    }
    if (path) canvas.thread(path, rng.pick(look.colours), look.width * rng.vary(0.12), look.shine);
  }
}
