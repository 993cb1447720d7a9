/**
 * Builds the style object that tells the map renderer what to draw from the two GeoJSON sources,
 * and how. Small builders turn kinds, zoom levels and widths into layers, and makeMapStyle stacks
 * those layers from the bottom up. Features are chosen by their kind property, so the kinds named
 * here have to match those in the GeoJSON that drawGround writes.
 */
const colors = {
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

/**
 * Serves both as the key in font-faces and as text-font, which have to agree for the font to be
 * found.
 */
const font = 'Encode Sans Medium';

/** Makes a width that grows with the zoom level, as the map itself does. */
const grow = (...stops: number[]) => ['interpolate', ['exponential', 1.6], ['zoom'], ...stops];

/**
 * Without literal, the list of kinds would be read as an expression with the first kind as its
 * operator.
 */
const ofKind = (...kinds: string[]) => ['in', ['get', 'kind'], ['literal', kinds]];

/**
 * The id is also the kind that the layer shows, so it can't be chosen freely.
 */
function area(id: string, color: string, minzoom = 0) {
  return { id, type: 'fill', source: 'ground', minzoom, filter: ofKind(id), paint: { 'fill-color': color } };
}

interface Line {
  source?: string;
  minzoom: number;
  color: string;
  width: unknown;
}

/**
 * Here the id is free, as the kinds are given apart: the motorway and its curb are two layers of
 * one kind. Narrow streets need the source streets, since ground leaves them out.
 */
function line(id: string, kinds: string[], { source = 'ground', minzoom, color, width }: Line) {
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

/** Each road is a narrow line on a broader one. The visible rims of the broader line are the curbs. */
function roads(part: 'curb' | 'lane') {
  const isCurb = part === 'curb';
  // Stops alternate between zoom level and width, so the odd indexes are widths. A curb turns 14,
  // 2 into 14, 3.6, which leaves a rim of 0.8 pixels on each side of the lane.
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
 * The map has no data about houses. They are the dashes of a broad line on each side of a street, as wide as a house is
 * deep. Parks and crossings are drawn later, over the dashes that would cover them.
 */
function houses(kind: 'street' | 'main', source: string, fromCurb: number) {
  // The size is the width at zoom 16 and doubles with each level: 17 becomes 4.25 at zoom 14 and
  // 68 at zoom 18.
  const doubling = (size: number) => ['interpolate', ['exponential', 2], ['zoom'], 14, size / 4, 18, size * 4];
  // The offset leads to the middle of the band, hence half of 17: with fromCurb 6 at zoom 16, the
  // houses lie 6 to 23 pixels from the middle of the street. The layout and paint of line are
  // replaced whole, which drops the round caps that would run into the gaps, and is why color and
  // width are given again. The sides have different dashes, so the houses don't mirror each other.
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

/**
 * The caller's layout is spread last and can override the defaults, while an extra filter narrows
 * the kinds rather than replacing them.
 */
function names(id: string, { kinds, zoom, size, color, source = 'ground', layout, filter }: Lettering) {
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

/** The layout of names that follow a street. */
const along = { 'symbol-placement': 'line', 'symbol-spacing': 320, 'text-max-angle': 30 };
/** The layout of names of areas. */
const capitals = { 'text-transform': 'uppercase', 'text-letter-spacing': 0.12 };

/** The map's style: calm, in the app's colors, so that the pins stand out. */
export function makeMapStyle(origin: string) {
  const source = (name: string) => ({ type: 'geojson', data: `${origin}/maps/${name}.geojson` });
  // Rank 1 shows from zoom 4, rank 2 from 8.5 and rank 3 from 10.5, so smaller places join as the
  // map is zoomed in.
  const places = (id: string, rank: number, zoom: [number, number], size: unknown) =>
    names(id, { kinds: ['place'], filter: ['==', ['get', 'rank'], rank], zoom, size, color: colors.placeText });
  // Later layers cover earlier ones. From zoom 7 the sea covers the country and the states, and
  // the cities' land is drawn on it. The curbs of streets and main roads come before their lanes,
  // so that lanes join at crossings without a rim between them.
  return {
    version: 8,
    name: 'Ostrel',
    'font-faces': { [font]: `${origin}/maps/font.ttf` },
    sources: { ground: source('ground'), streets: source('streets') },
    layers: [
      { id: 'background', type: 'background', paint: { 'background-color': colors.sea } },
      area('country', colors.land),
      area('state', colors.land),
      {
        id: 'borders',
        type: 'line',
        source: 'ground',
        maxzoom: 9,
        filter: ofKind('state'),
        paint: { 'line-color': colors.border, 'line-width': 1 },
      },
      area('sea', colors.sea, 7),
      area('land', colors.land, 7),
      ...houses('street', 'streets', 6),
      ...houses('main', 'ground', 9),
      area('park', colors.park, 9),
      area('water', colors.sea, 7),
      line('river', ['river'], { minzoom: 9, color: colors.sea, width: grow(9, 1, 12, 3, 14, 9, 17, 70) }),
      ...roads('curb'),
      ...roads('lane'),
      line('motorway-curb', ['motorway'], {
        minzoom: 7,
        color: colors.motorwayCurb,
        width: grow(7, 1.2, 10, 2.8, 13, 6.6, 16, 19.6, 18, 56),
      }),
      line('motorway', ['motorway'], {
        minzoom: 9,
        color: colors.motorway,
        width: grow(9, 0.6, 10, 1.4, 13, 5, 16, 18, 18, 54),
      }),
      names('street-names', {
        kinds: ['street'],
        source: 'streets',
        zoom: [14.5, 24],
        size: grow(14.5, 10, 17, 13),
        color: colors.text,
        layout: along,
      }),
      names('road-names', {
        kinds: ['main', 'motorway'],
        zoom: [12.5, 24],
        size: grow(12.5, 10, 17, 14),
        color: colors.text,
        layout: along,
      }),
      names('park-names', { kinds: ['park'], zoom: [13, 24], size: grow(13, 10, 17, 14), color: colors.parkText }),
      names('water-names', {
        kinds: ['water-name'],
        zoom: [9.5, 24],
        size: grow(9.5, 10, 16, 16),
        color: colors.seaText,
        layout: { 'text-letter-spacing': 0.08 },
      }),
      names('quarters', {
        kinds: ['quarter'],
        zoom: [12, 16.5],
        size: grow(12, 9.5, 16, 13),
        color: colors.text,
        layout: capitals,
      }),
      places('small-towns', 3, [10.5, 14], grow(10.5, 11, 14, 16)),
      places('towns', 2, [8.5, 13.5], grow(8.5, 11, 13, 17)),
      places('cities', 1, [4, 12], grow(4, 11, 11, 20)),
      names('states', {
        kinds: ['state-name'],
        zoom: [3, 7.5],
        size: grow(3, 8.5, 7, 14),
        color: colors.text,
        layout: capitals,
      }),
    ],
  };
}
