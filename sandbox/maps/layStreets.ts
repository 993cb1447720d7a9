/*
 * Lays a city's streets from the grids of its districts. Each grid is worked out in metres along
 * the district's own axes, where a row is a single offset. Known streets take over nearby rows,
 * then the rows are turned back into longitude and latitude and cut to the free ground. Districts
 * are handled in order, and ground that an earlier one covers is closed to later ones.
 */
import type { District, Row } from './District.ts';
import { type Area, checkIfInside, cutLine, type Point, toArea } from './geometry.ts';
import { inventName, type KnownStreet } from './streetNames.ts';

const METRES_PER_DEGREE = 111_320;

/** From the middle of a street to the houses, in metres. */
const DOORSTEP = 12;

export interface Street {
  name: string;
  isMain: boolean;
  parts: [Point, Point][];
}

export interface City {
  land: readonly Area[];
  /** Water and parks, where no street leads. */
  open: readonly Area[];
  districts: readonly District[];
}

function toRing(corners: readonly number[]): Point[] {
  const ring = corners.flatMap((longitude, index): Point[] =>
    index % 2 === 0 ? [[longitude, corners[index + 1] ?? 0]] : [],
  );
  return [...ring, ...ring.slice(0, 1)];
}

/** Turns places into metres to the right of the district's origin and ahead of it, seen along its avenues; and back. */
function makePlan([longitude, latitude]: Point, bearing: number) {
  const angle = (bearing * Math.PI) / 180;
  const [sin, cos] = [Math.sin(angle), Math.cos(angle)];
  // A degree of longitude shrinks with the cosine of the latitude: it is about 84 km at 40.75
  // degrees. Both functions use this one value, so that place undoes measure.
  const metresEast = METRES_PER_DEGREE * Math.cos((latitude * Math.PI) / 180);
  return {
    measure([x, y]: Point): Point {
      const [east, north] = [(x - longitude) * metresEast, (y - latitude) * METRES_PER_DEGREE];
      // With a bearing of 90, a place 100 metres east of the origin is at right 0 and ahead 100.
      return [east * cos - north * sin, east * sin + north * cos];
    },
    place(right: number, ahead: number): Point {
      const [east, north] = [right * cos + ahead * sin, ahead * cos - right * sin];
      return [longitude + east / metresEast, latitude + north / METRES_PER_DEGREE];
    },
  };
}

interface Draft extends Row {
  isAvenue: boolean;
}

/** Moves the nearest narrow street of the grid to each known one, which gives it its name. */
function placeKnown(drafts: readonly Draft[], known: readonly KnownStreet[], measure: (point: Point) => Point): void {
  const free = new Set(drafts.filter(({ isMain }) => !isMain));
  for (const { name, place } of known) {
    // A row that has this name, from the grid or from an earlier address in the same street, stays
    // where it is.
    if (drafts.some((draft) => draft.name === name)) continue;
    const [right, ahead] = measure(place);
    const isAvenue = name.endsWith('Ave');
    // The street runs a doorstep to the left of the house or behind it: a house at 100 puts it at
    // 88.
    const at = (isAvenue ? right : ahead) - DOORSTEP;
    const [nearest] = [...free]
      .filter((draft) => draft.isAvenue === isAvenue)
      .sort((one, other) => Math.abs(one.at - at) - Math.abs(other.at - at));
    if (!nearest) continue;
    Object.assign(nearest, { name, at });
    free.delete(nearest);
  }
}

/** Draws each district's grid on the ground that can be built on. */
export function layStreets({ land, open, districts }: City, known: readonly KnownStreet[]): Street[] {
  const earlier: Area[] = [];
  let invented = 0;
  return districts.flatMap(({ corners, bearing, avenues, streets, ...district }) => {
    const ring = toRing(corners);
    const area = toArea(ring);
    // The copy is made before this area is added. If both were one array, the district would count
    // as taken by itself and stay empty.
    const taken = [...earlier];
    earlier.push(area);
    const checkIfHere = (point: Point) =>
      checkIfInside(point, area) && !taken.some((other) => checkIfInside(point, other));
    const checkIfOpen = (point: Point) =>
      checkIfHere(point) &&
      land.some((shore) => checkIfInside(point, shore)) &&
      !open.some((edge) => checkIfInside(point, edge));

    const { measure, place } = makePlan(district.origin ?? ring[0] ?? [0, 0], bearing);
    const rights = ring.map((corner) => measure(corner)[0]);
    const aheads = ring.map((corner) => measure(corner)[1]);
    const [left, right] = [Math.min(...rights), Math.max(...rights)];
    const [back, front] = [Math.min(...aheads), Math.max(...aheads)];
    // The spreads make fresh objects, because placeKnown changes name and at in place.
    const drafts = [
      ...avenues(left, right).map((row): Draft => ({ ...row, isAvenue: true })),
      ...streets(back, front).map((row): Draft => ({ ...row, isAvenue: false })),
    ];
    const knownHere = known.filter((street) => checkIfHere(street.place));
    placeKnown(drafts, knownHere, measure);

    return drafts.flatMap(({ at, isAvenue, isMain = false, name }): Street[] => {
      const ends: [Point, Point] = isAvenue ? [place(at, back), place(at, front)] : [place(left, at), place(right, at)];
      // Whether a point is open can change only at one of these rims, so the line is cut at them.
      const parts = cutLine(ends, [area, ...taken, ...land, ...open], checkIfOpen);
      if (parts.length === 0) return [];
      const endings = isAvenue ? ['Ave', 'Pl', 'Ct'] : ['St', 'Rd', 'Ln'];
      // The counter moves on only for a nameless row with visible parts, and it runs on from
      // district to district.
      return [{ name: name ?? inventName(invented++, endings), isMain, parts }];
    });
  });
}
