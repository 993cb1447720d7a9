import type { Random } from './random.ts';

export type Point = readonly [number, number];

/** The place of a heap: a circle, and a direction. */
export interface Spot {
  x: number;
  y: number;
  r: number;
  angle: number;
  /** The pieces are strewn thinly, rather than heaped. */
  loose?: boolean;
  /** Spots that later ingredients will cover. Pieces below them aren't drawn. */
  covered?: readonly Spot[];
}

/** One decimal is finer than anyone can see, and keeps the text small. */
export const short = (value: number): string => String(Math.round(value * 10) / 10);

export const pair = (x: number, y: number): string => `${short(x)} ${short(y)}`;

/** Reads a silhouette such as `'-1 0, 0 -.5, 1 0'`. */
export const points = (text: string): Point[] =>
  text.split(',').map((part) => {
    const [x = 0, y = 0] = part.trim().split(' ').map(Number);
    return [x, y];
  });

/** Carries points drawn around the origin to their place. */
export function placed(outline: readonly Point[], x: number, y: number, angle: number, scale = 1): Point[] {
  const cos = Math.cos(angle) * scale;
  const sin = Math.sin(angle) * scale;
  return outline.map(([px, py]) => [x + px * cos - py * sin, y + px * sin + py * cos]);
}

/** A short straight line; without a length, a dot. */
export const dash = (x: number, y: number, dx = 0.1, dy = 0): string => `M${pair(x, y)}l${pair(dx, dy)}`;

/** A soft curve through all points. */
export function smooth(outline: readonly Point[], closed = true): string {
  const count = outline.length;
  const at = (index: number): Point => {
    const wrapped = closed ? (index + count) % count : Math.min(count - 1, Math.max(0, index));
    return outline[wrapped] ?? [0, 0];
  };
  const [startX, startY] = at(0);
  let path = `M${pair(startX, startY)}`;
  for (let i = 0; i < (closed ? count : count - 1); i++) {
    const [ax, ay] = at(i - 1);
    const [bx, by] = at(i);
    const [cx, cy] = at(i + 1);
    const [dx, dy] = at(i + 2);
    // Relative numbers are shorter, and there are many thousands of them.
    const first = pair((cx - ax) / 6, (cy - ay) / 6);
    const second = pair(cx - bx - (dx - bx) / 6, cy - by - (dy - by) / 6);
    path += `c${first} ${second} ${pair(cx - bx, cy - by)}`;
  }
  return closed ? `${path}z` : path;
}

/** Straight sides with rounded corners. */
export function rounded(outline: readonly Point[], radius: number): string {
  const count = outline.length;
  let path = '';
  outline.forEach(([x, y], i) => {
    const [px, py] = outline[(i + count - 1) % count] ?? [0, 0];
    const [nx, ny] = outline[(i + 1) % count] ?? [0, 0];
    const before = Math.min(0.45, radius / (Math.hypot(px - x, py - y) || 1));
    const after = Math.min(0.45, radius / (Math.hypot(nx - x, ny - y) || 1));
    path += `${i ? 'L' : 'M'}${pair(x + (px - x) * before, y + (py - y) * before)}`;
    path += `Q${pair(x, y)} ${pair(x + (nx - x) * after, y + (ny - y) * after)}`;
  });
  return `${path}z`;
}

/** Points of an uneven ellipse. */
export function ring(rng: Random, rx: number, ry: number, wobble: number, count = 8): Point[] {
  const start = rng.turn();
  return Array.from({ length: count }, (_, i): Point => {
    const angle = start + (i / count) * Math.PI * 2;
    const reach = rng.vary(wobble);
    return [Math.cos(angle) * rx * reach, Math.sin(angle) * ry * reach];
  });
}

/**
 * Places for the pieces of a heap, about `gap` apart. The outermost come first, so that the middle ends on top.
 */
export function pile(rng: Random, spot: Spot, gap: number): Point[] {
  if (spot.loose) {
    const count = Math.round((spot.r / gap) ** 2 * 0.34);
    return Array.from({ length: count }, (): Point => {
      const angle = rng.turn();
      const distance = spot.r * rng.next() ** 0.6;
      return [spot.x + Math.cos(angle) * distance, spot.y + Math.sin(angle) * distance];
    });
  }
  const count = Math.max(1, Math.round((spot.r / gap) ** 2 * 3.4));
  const start = rng.turn();
  const places = Array.from({ length: count }, (_, i): Point => {
    const order = count - i - 0.5;
    const distance = Math.sqrt(order / count) * spot.r;
    const angle = start + order * 2.39996;
    return [
      spot.x + Math.cos(angle) * distance + rng.spread(gap * 0.3),
      spot.y + Math.sin(angle) * distance + rng.spread(gap * 0.3),
    ];
  });
  const { covered = [] } = spot;
  return places.filter(([x, y]) => !covered.some((above) => Math.hypot(x - above.x, y - above.y) < above.r * 0.5));
}

/** Gives places in overlapping rows, as a cook lays out slices. The rear ones come first. */
export function rows(rng: Random, spot: Spot, along: number, across: number): Point[] {
  if (spot.loose) return pile(rng, spot, along * 1.6);
  const places: Point[] = [];
  const lines = Math.max(1, Math.round((spot.r * 1.7) / across));
  for (let line = 0; line < lines; line++) {
    const v = (line - (lines - 1) / 2) * across;
    const half = Math.sqrt(Math.max(0, spot.r ** 2 - v ** 2)) * 0.92;
    const count = Math.max(1, Math.round((half * 2) / along));
    for (let i = 0; i < count; i++) {
      const u = count === 1 ? 0 : -half + (i / (count - 1)) * half * 2;
      const lift = Math.sin((i / count) * Math.PI) * across * 0.3;
      places.push([u + rng.spread(along * 0.24), v - lift + rng.spread(across * 0.13)]);
    }
  }
  return placed(places, spot.x, spot.y, spot.angle);
}

/** The outline around all points, as a rubber band would lie. */
export function hull(outline: readonly Point[]): Point[] {
  const sorted = outline.toSorted(([ax, ay], [bx, by]) => ax - bx || ay - by);
  const half = (ordered: readonly Point[]): Point[] => {
    const kept: Point[] = [];
    for (const point of ordered) {
      for (;;) {
        const [a, b] = kept.slice(-2);
        if (!a || !b || (b[0] - a[0]) * (point[1] - a[1]) - (b[1] - a[1]) * (point[0] - a[0]) > 0) break;
        kept.pop();
      }
      kept.push(point);
    }
    return kept.slice(0, -1);
  };
  return [...half(sorted), ...half(sorted.toReversed())];
}
