export const colors = {
  sea: '#cfe2e5',
  land: '#f6f4ea',
  park: '#dbe8cd',
  border: '#d5d2c0',
  house: '#ece8da',
  street: '#ffffff',
  curb: '#e2dfd0',
  motorway: '#f7e8c6',
  motorwayCurb: '#e2cf9f',
  text: '#5d665b',
  placeText: '#2c382d',
  seaText: '#5c8d9a',
  parkText: '#5c7f58',
};

export const font = 'Encode Sans Medium';

/** Grows from one zoom level to another, as the ground itself does. */
export const grow = (...stops: number[]) => ['interpolate', ['exponential', 1.6], ['zoom'], ...stops];

export const ofKind = (...kinds: string[]) => ['in', ['get', 'kind'], ['literal', kinds]];

export function area(id: string, color: string, minzoom = 0) {
  return { id, type: 'fill', source: 'ground', minzoom, filter: ofKind(id), paint: { 'fill-color': color } };
}

interface Line {
  source?: string;
  minzoom: number;
  color: string;
  width: unknown;
}

export function line(id: string, kinds: string[], { source = 'ground', minzoom, color, width }: Line) {
  return {
    id,
    type: 'line',
    source,
    minzoom,
    filter: ofKind(...kinds),
    layout: { 'line-cap': 'round', 'line-join': 'round' },
    paint: { 'line-color': color, 'line-width': width },
  };
}

/** Each road is a narrow line on a broader one, whose rims are its curbs. */
export function roads(part: 'curb' | 'lane') {
  const isCurb = part === 'curb';
  const grown = (...stops: number[]) =>
    grow(...stops.map((stop, index) => (isCurb && index % 2 === 1 ? stop + 1.6 : stop)));
  const color = isCurb ? colors.curb : colors.street;
  return [
    line(`street-${part}`, ['street'], {
      source: 'streets',
      minzoom: 12.5,
      color,
      width: grown(12.5, 0.4, 14, 2, 16, 8, 18, 32),
    }),
    line(`main-${part}`, ['main'], { minzoom: 10.5, color, width: grown(10.5, 0.4, 13, 2.6, 16, 13, 18, 50) }),
  ];
}

/**
 * Houses along the streets, of which the map knows nothing: they are the dashes of a broad line on each side, a house
 * deep. What the line covers by mistake, like a park or a crossing, is drawn later.
 */
export function houses(kind: 'street' | 'main', source: string, fromCurb: number) {
  const doubling = (size: number) => ['interpolate', ['exponential', 2], ['zoom'], 14, size / 4, 18, size * 4];
  return [-1, 1].map((side) => ({
    ...line(`${kind}-houses-${side}`, [kind], { source, minzoom: 14.5, color: colors.house, width: doubling(17) }),
    layout: {},
    paint: {
      'line-color': colors.house,
      'line-width': doubling(17),
      'line-offset': doubling(side * (fromCurb + 8.5)),
      'line-dasharray': side > 0 ? [1.3, 0.12, 0.8, 0.1, 2, 0.2] : [0.9, 0.1, 1.7, 0.16, 1.1, 0.12],
      'line-opacity': ['interpolate', ['linear'], ['zoom'], 14.5, 0, 15.2, 1],
    },
  }));
}

interface Lettering {
  kinds: string[];
  zoom: [number, number];
  size: unknown;
  color: string;
  source?: string;
  layout?: object;
  filter?: unknown[];
}

export function names(id: string, { kinds, zoom, size, color, source = 'ground', layout, filter }: Lettering) {
  const [minzoom, maxzoom] = zoom;
  return {
    id,
    type: 'symbol',
    source,
    minzoom,
    maxzoom,
    filter: filter ? ['all', ofKind(...kinds), filter] : ofKind(...kinds),
    layout: { 'text-field': ['get', 'name'], 'text-font': [font], 'text-size': size, 'text-max-width': 7, ...layout },
    paint: { 'text-color': color, 'text-halo-color': 'rgba(255, 255, 255, 0.85)', 'text-halo-width': 1.4 },
  };
}

/** Names that follow a street. */
export const along = { 'symbol-placement': 'line', 'symbol-spacing': 320, 'text-max-angle': 30 };
/** Names of areas rather than of points. */
export const capitals = { 'text-transform': 'uppercase', 'text-letter-spacing': 0.12 };
