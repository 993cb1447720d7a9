import { along, area, capitals, colors, font, grow, houses, line, names, ofKind, roads } from './mapLayers.ts';

/** How the ground looks: calm, in the colors of the app, so that the pins stand out. */
export function makeMapStyle(origin: string) {
  const source = (name: string) => ({ type: 'geojson', data: `${origin}/maps/${name}.geojson` });
  const places = (id: string, rank: number, zoom: [number, number], size: unknown) =>
    names(id, { kinds: ['place'], filter: ['==', ['get', 'rank'], rank], zoom, size, color: colors.placeText });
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
