import { type District, rowsEvery } from '../District.ts';

const MILE = 1609.34;

/** Chicago counts its streets from State and Madison. There is a broad street every half mile. */
const avenues: Readonly<Record<number, string>> = {
  32: 'Stony Island Ave',
  16: 'Cottage Grove Ave',
  2: 'Michigan Ave',
  0: 'State St',
  [-3]: 'LaSalle St',
  [-10]: 'Canal St',
  [-16]: 'Halsted St',
  [-24]: 'Racine Ave',
  [-32]: 'Ashland Ave',
  [-40]: 'Damen Ave',
  [-48]: 'Western Ave',
  [-56]: 'California Ave',
  [-64]: 'Kedzie Ave',
  [-72]: 'Central Park Ave',
  [-80]: 'Pulaski Rd',
  [-96]: 'Cicero Ave',
  [-112]: 'Central Ave',
  [-120]: 'Austin Blvd',
  [-144]: 'Harlem Ave',
};
const streets: Readonly<Record<number, string>> = {
  76: 'Howard St',
  72: 'Touhy Ave',
  68: 'Pratt Blvd',
  64: 'Devon Ave',
  60: 'Peterson Ave',
  56: 'Bryn Mawr Ave',
  52: 'Foster Ave',
  48: 'Lawrence Ave',
  44: 'Montrose Ave',
  40: 'Irving Park Rd',
  36: 'Addison St',
  32: 'Belmont Ave',
  28: 'Diversey Ave',
  24: 'Fullerton Ave',
  20: 'Armitage Ave',
  16: 'North Ave',
  12: 'Division St',
  8: 'Chicago Ave',
  5: 'Grand Ave',
  0: 'Madison St',
  [-3]: 'Jackson Blvd',
  [-8]: 'Roosevelt Rd',
  [-16]: 'Cermak Rd',
};

/** South of the second mile, the streets have numbers, eight to the mile. */
function describeStreet(index: number) {
  const name = streets[index] ?? (index < -23 ? `${7 - index}th St` : undefined);
  return { name, isMain: streets[index] !== undefined || (index < -23 && index % 4 === 0) };
}

const allAvenues = rowsEvery(MILE / 16, (index) => ({ name: avenues[index], isMain: avenues[index] !== undefined }));

const grid = {
  origin: [-87.6278, 41.882],
  bearing: 0,
  // Half a mile west of State Street, the river takes the place of an avenue.
  avenues: (from: number, to: number) => allAvenues(from, to).filter(({ at }) => at !== -MILE / 2),
  streets: rowsEvery(MILE / 8, describeStreet),
} as const;

export const chicagoDistricts: readonly District[] = [
  { ...grid, corners: [-87.81, 41.64, -87.81, 42.02, -87.5, 42.02, -87.5, 41.64] },
  {
    ...grid,
    corners: [-88.3, 41.4, -88.3, 42.4, -87.1, 42.4, -87.1, 41.4],
    avenues: rowsEvery(MILE / 4, (index) => ({ isMain: index % 4 === 0 })),
    streets: rowsEvery(MILE / 4, (index) => ({ isMain: index % 4 === 0 })),
  },
];
