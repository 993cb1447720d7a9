import type { District, Row } from './District.ts';
import { checkIfInside, cutLine, type Point } from './geometry.ts';
import { inventName, type KnownStreet } from './streetNames.ts';

const METRES_PER_DEGREE = 111_320;

export interface Street {
  name: string;
  isMain: boolean;
  parts: [Point, Point][];
}

export interface City {
  land: readonly (readonly Point[])[];
  /** Where no street leads: water and parks. */
  open: readonly (readonly Point[])[];
  districts: readonly District[];
}

const toRing = (corners: readonly number[]): Point[] => {
  const ring = corners.flatMap((longitude, index): Point[] =>
    index % 2 === 0 ? [[longitude, corners[index + 1] ?? 0]] : [],
  );
  return [...ring, ...ring.slice(0, 1)];
};

/** Metres to the right of the district's origin and ahead of it, seen along its avenues. */
function makePlan({ bearing, origin }: District, ring: readonly Point[]) {
  const [longitude, latitude] = origin ?? ring[0] ?? [0, 0];
  const angle = (bearing * Math.PI) / 180;
  const [sin, cos] = [Math.sin(angle), Math.cos(angle)];
  const metresEast = METRES_PER_DEGREE * Math.cos((latitude * Math.PI) / 180);
  return {
    measure([x, y]: Point): Point {
      const [east, north] = [(x - longitude) * metresEast, (y - latitude) * METRES_PER_DEGREE];
      return [east * cos - north * sin, east * sin + north * cos];
    },
    place([right, ahead]: Point): Point {
      const [east, north] = [right * cos + ahead * sin, ahead * cos - right * sin];
      return [longitude + east / metresEast, latitude + north / METRES_PER_DEGREE];
    },
  };
}

interface Draft extends Row {
  isAvenue: boolean;
}

/** Gives each known street the name of the nearest narrow one that the grid has. */
function nameKnown(drafts: Draft[], known: readonly KnownStreet[], measure: (point: Point) => Point): void {
  for (const { name, place } of known) {
    if (drafts.some((draft) => draft.name === name)) continue;
    const [right, ahead] = measure(place);
    const distance = ({ at, isAvenue }: Draft) => Math.abs(at - (isAvenue ? right : ahead));
    const [nearest] = drafts.filter(({ isMain }) => !isMain).sort((one, other) => distance(one) - distance(other));
    if (nearest) nearest.name = name;
  }
}

/** Draws the grid of each district, as far as there is ground to build on. */
export function layStreets({ land, open, districts }: City, known: readonly KnownStreet[]): Street[] {
  const rings = districts.map(({ corners }) => toRing(corners));
  let invented = 0;
  return districts.flatMap((district, index) => {
    const ring = rings[index] ?? [];
    const earlier = rings.slice(0, index);
    const checkIfHere = (point: Point) =>
      checkIfInside(point, ring) && !earlier.some((other) => checkIfInside(point, other));
    const checkIfOpen = (point: Point) =>
      checkIfHere(point) &&
      land.some((shore) => checkIfInside(point, shore)) &&
      !open.some((edge) => checkIfInside(point, edge));

    const { measure, place } = makePlan(district, ring);
    const reach = ring.map(measure);
    const rights = reach.map(([right]) => right);
    const aheads = reach.map(([, ahead]) => ahead);
    const [left, right] = [Math.min(...rights), Math.max(...rights)];
    const [back, front] = [Math.min(...aheads), Math.max(...aheads)];
    const drafts: Draft[] = [
      ...district.avenues(left, right).map((row) => ({ ...row, isAvenue: true })),
      ...district.streets(back, front).map((row) => ({ ...row, isAvenue: false })),
    ];
    nameKnown(
      drafts,
      known.filter((street) => checkIfHere(street.place)),
      measure,
    );
    return drafts.flatMap(({ at, isAvenue, isMain = false, name }): Street[] => {
      const ends = isAvenue ? [place([at, back]), place([at, front])] : [place([left, at]), place([right, at])];
      const parts = cutLine(ends as [Point, Point], [ring, ...earlier, ...land, ...open], checkIfOpen);
      if (parts.length === 0) return [];
      return [
        { name: name ?? inventName(invented++, isAvenue ? ['Ave', 'Pl', 'Ct'] : ['St', 'Rd', 'Ln']), isMain, parts },
      ];
    });
  });
}
