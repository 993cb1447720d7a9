import { byDistanceFrom, type Position } from '../restaurants/distanceInMiles.ts';
import type { Place } from './place.ts';
import { regions } from './regions.ts';
import { type Street, streets } from './streets.ts';

const mostAnswers = 5;
const shortForms: Readonly<Record<string, string>> = {
  street: 'st',
  avenue: 'ave',
  road: 'rd',
  lane: 'ln',
  place: 'pl',
};

export function wordsOf(text: string): string[] {
  const words = text.toLowerCase().match(/[\p{L}\p{N}]+/gu) ?? [];
  return words.map((word) => shortForms[word] ?? word);
}

const slugOf = (text: string) => wordsOf(text).join('-');

/** Makes a house of the street. Houses stand side by side, about ten steps apart. */
function houseIn({ name, numbers, knownPlaces, ...street }: Street, number?: number): Place {
  const steps = ((number ?? 0) - (numbers[0] ?? 0)) * 0.000005;
  return {
    kind: 'house',
    id: knownPlaces?.[number ?? 0] ?? `place-${slugOf(`${number ?? ''} ${name}`)}`,
    number: number?.toString(),
    street: name,
    city: street.city,
    state: street.state,
    zipCode: street.zipCode,
    latitude: Number((street.latitude + steps).toFixed(6)),
    longitude: Number((street.longitude + steps).toFixed(6)),
  };
}

/** Gives the house, or each flat in it. */
function doorsOf(street: Street, number?: number): Place[] {
  const house = houseIn(street, number);
  return street.flats?.[number ?? 0]?.map((flat) => ({ ...house, flat, id: `${house.id}-${slugOf(flat)}` })) ?? [house];
}

function checkIfNamed(place: Omit<Place, 'id'>, words: readonly string[]): boolean {
  const { number = '', street = '', flat = '', city, state, zipCode = '' } = place;
  const own = wordsOf([number, street, flat, city, state, zipCode].join(' '));
  return words.every((start) => own.some((word) => word.startsWith(start)));
}

/** The house whose number begins the text; without a number, some houses of the street. */
function housesIn(street: Street, words: readonly string[]): Place[] {
  const asked = /^\d{1,4}$/.test(words[0] ?? '') ? Number(words[0]) : undefined;
  const [first] = street.numbers;
  if (first === undefined) return doorsOf(street);
  const isThere = asked !== undefined && asked >= first && asked <= (street.numbers.at(-1) ?? 0);
  return (isThere ? [asked] : street.numbers).flatMap((number) => doorsOf(street, number));
}

const regionPlaces: readonly Place[] = regions.map((region) => ({
  ...region,
  id: `region-${slugOf(region.zipCode ?? `${region.city} ${region.state}`)}`,
}));

/** Finds places. Each word of the text must begin a word of the address, and places near the position come first. */
export function findPlaces(text: string, what: 'houses' | 'regions', near?: Position): Place[] {
  const words = wordsOf(text);
  if (words.length === 0) return [];
  const all = what === 'regions' ? regionPlaces : streets.flatMap((street) => housesIn(street, words));
  const found = all.filter((place) => checkIfNamed(place, words));
  return (near ? found.toSorted(byDistanceFrom(near)) : found).slice(0, mostAnswers);
}

/** Finds a place by its id. A flat's id finds its house. */
export function findPlaceById(id: string): Place | undefined {
  const houseId = id.replace(/-apt-\d+$/, '');
  const number = Number(/^place-(\d+)-/.exec(id)?.[1]);
  const houses = streets.flatMap((street) =>
    [undefined, ...street.numbers, number].map((each) => houseIn(street, each)),
  );
  return [...regionPlaces, ...houses].find((place) => place.id === houseId);
}
