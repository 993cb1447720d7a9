/** Longitude and latitude in degrees, as GeoJSON has them. */
export type Point = readonly [number, number];

const between = ([x, y]: Point, [toX, toY]: Point, share: number): Point => [
  x + (toX - x) * share,
  y + (toY - y) * share,
];

function pairsOf(line: readonly Point[]): (readonly [Point, Point])[] {
  return line.slice(1).map((point, index) => [line[index] ?? point, point]);
}

/**
 * Cuts the corners, twice, so that a few points make a natural shore. A corner that is given twice stays sharp, and so
 * do the ends of an open line.
 */
export function smooth(line: readonly Point[], times = 2): Point[] {
  const [first, last] = [line[0], line.at(-1)];
  if (times === 0 || !first || !last || line.length < 3) return [...line];
  const cut = pairsOf(line).flatMap(([from, to]) => [between(from, to, 0.25), between(from, to, 0.75)]);
  const isRing = first.join() === last.join();
  return smooth(isRing ? [...cut, ...cut.slice(0, 1)] : [first, ...cut.slice(1, -1), last], times - 1);
}

interface Edge {
  x: number;
  y: number;
  width: number;
  height: number;
}

/** An area, prepared for thousands of questions. */
export interface Area {
  edges: readonly Edge[];
  west: number;
  east: number;
  south: number;
  north: number;
}

/** The ring ends where it begins. */
export function toArea(ring: readonly Point[]): Area {
  const [xs, ys] = [ring.map(([x]) => x), ring.map(([, y]) => y)];
  return {
    edges: pairsOf(ring).map(([[x, y], [toX, toY]]) => ({ x, y, width: toX - x, height: toY - y })),
    west: Math.min(...xs),
    east: Math.max(...xs),
    south: Math.min(...ys),
    north: Math.max(...ys),
  };
}

export function checkIfInside([x, y]: Point, { edges, west, east, south, north }: Area): boolean {
  if (x < west || x > east || y < south || y > north) return false;
  const toTheRight = edges.filter(
    (edge) => edge.y > y !== edge.y + edge.height > y && x < edge.x + (edge.width * (y - edge.y)) / edge.height,
  );
  return toTheRight.length % 2 === 1;
}

/** Where a straight line meets the rim of an area, as shares of the line. */
function findCrossings([x, y]: Point, [toX, toY]: Point, { edges, west, east, south, north }: Area): number[] {
  const isFar =
    Math.max(x, toX) < west || Math.min(x, toX) > east || Math.max(y, toY) < south || Math.min(y, toY) > north;
  if (isFar) return [];
  const [width, height] = [toX - x, toY - y];
  const crossings: number[] = [];
  edges.forEach((edge) => {
    const slant = width * edge.height - height * edge.width;
    const share = ((edge.x - x) * edge.height - (edge.y - y) * edge.width) / slant;
    const edgeShare = ((edge.x - x) * height - (edge.y - y) * width) / slant;
    if (share > 0 && share < 1 && edgeShare >= 0 && edgeShare < 1) crossings.push(share);
  });
  return crossings;
}

/** The parts of a straight line that lie on building ground. A part can begin or end only at the edge of an area. */
export function cutLine(
  [from, to]: readonly [Point, Point],
  areas: readonly Area[],
  checkIfOpen: (point: Point) => boolean,
): [Point, Point][] {
  const shares = [0, ...areas.flatMap((area) => findCrossings(from, to, area)), 1].sort((one, other) => one - other);
  const parts: [number, number][] = [];
  shares.forEach((end, index) => {
    const start = shares[index - 1];
    if (start === undefined || !checkIfOpen(between(from, to, (start + end) / 2))) return;
    const last = parts.at(-1);
    if (last?.[1] === start) last[1] = end;
    else parts.push([start, end]);
  });
  return parts.map(([start, end]) => [between(from, to, start), between(from, to, end)]);
}
