/** Longitude and latitude in degrees, as GeoJSON has them. */
export type Point = readonly [number, number];

const between = ([x, y]: Point, [toX, toY]: Point, share: number): Point => [
  x + (toX - x) * share,
  y + (toY - y) * share,
];

function pairsOf(ring: readonly Point[]): (readonly [Point, Point])[] {
  return ring.flatMap((point, index) => {
    const next = ring[index + 1];
    return next ? [[point, next] as const] : [];
  });
}

/** Cuts the corners of a closed ring, twice: few points make a shore that looks washed by the sea. */
export function smoothRing(ring: readonly Point[], times = 2): Point[] {
  if (times === 0) return [...ring];
  const cut = pairsOf(ring).flatMap(([from, to]) => [between(from, to, 0.25), between(from, to, 0.75)]);
  return smoothRing([...cut, ...cut.slice(0, 1)], times - 1);
}

/** The same for a line, whose ends stay. */
export function smoothLine(line: readonly Point[], times = 2): Point[] {
  if (times === 0 || line.length < 3) return [...line];
  const cut = pairsOf(line).flatMap(([from, to]) => [between(from, to, 0.25), between(from, to, 0.75)]);
  return smoothLine([...line.slice(0, 1), ...cut.slice(1, -1), ...line.slice(-1)], times - 1);
}

export function checkIfInside([x, y]: Point, ring: readonly Point[]): boolean {
  let isInside = false;
  let [lastX, lastY] = ring.at(-1) ?? [0, 0];
  for (const [nextX, nextY] of ring) {
    if (nextY > y !== lastY > y && x < lastX + ((nextX - lastX) * (y - lastY)) / (nextY - lastY)) isInside = !isInside;
    [lastX, lastY] = [nextX, nextY];
  }
  return isInside;
}

/** Where a straight line meets a ring, as shares of its length. */
function findCrossings([fromX, fromY]: Point, [toX, toY]: Point, ring: readonly Point[]): number[] {
  const [width, height] = [toX - fromX, toY - fromY];
  const crossings: number[] = [];
  let [lastX, lastY] = ring.at(-1) ?? [0, 0];
  for (const [nextX, nextY] of ring) {
    const [ringWidth, ringHeight] = [nextX - lastX, nextY - lastY];
    const slant = width * ringHeight - height * ringWidth;
    const share = ((lastX - fromX) * ringHeight - (lastY - fromY) * ringWidth) / slant;
    const ringShare = ((lastX - fromX) * height - (lastY - fromY) * width) / slant;
    if (share > 0 && share < 1 && ringShare >= 0 && ringShare < 1) crossings.push(share);
    [lastX, lastY] = [nextX, nextY];
  }
  return crossings;
}

/** The parts of a straight line where one may build, which can change only where the line meets one of the rings. */
export function cutLine(
  [from, to]: readonly [Point, Point],
  rings: readonly (readonly Point[])[],
  checkIfOpen: (point: Point) => boolean,
): [Point, Point][] {
  const shares = [0, ...rings.flatMap((ring) => findCrossings(from, to, ring)), 1].sort((one, other) => one - other);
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
