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

/** Houses stand side by side, some ten steps apart. */
function houseIn({ name, numbers, knownPlaces, ...street }: Street, number: number): Place {
  const steps = (number - numbers[0]) * 0.000005;
  return {
    kind: 'house',
    id: knownPlaces?.[number] ?? `place-${number}-${slugOf(name)}`,
    number: String(number),
    street: name,
    city: street.city,
    state: street.state,
    zipCode: street.zipCode,
    latitude: Number((street.latitude + steps).toFixed(6)),
    longitude: Number((street.longitude + steps).toFixed(6)),
  };
}

function checkIfNamed(place: Omit<Place, 'id'>, words: readonly string[]): boolean {
  const { number = '', street = '', city, state, zipCode = '' } = place;
  const own = wordsOf([number, street, city, state, zipCode].join(' '));
  return words.every((start) => own.some((word) => word.startsWith(start)));
}

/** The house that the text begins with the number of; without one, some that there are. */
function housesIn(street: Street, words: readonly string[]): Place[] {
  const asked = /^\d{1,4}$/.test(words[0] ?? '') ? Number(words[0]) : undefined;
  const isThere = asked !== undefined && asked >= street.numbers[0] && asked <= (street.numbers.at(-1) ?? 0);
  return (isThere ? [asked] : street.numbers).map((number) => houseIn(street, number));
}

const regionPlaces: readonly Place[] = regions.map((region) => ({
  ...region,
  id: `region-${slugOf(region.zipCode ?? `${region.city} ${region.state}`)}`,
}));

/** The text may name any part of an address, each word by its beginning. Those near a position come first. */
export function findPlaces(text: string, what: 'houses' | 'regions', near?: Position): Place[] {
  const words = wordsOf(text);
  if (words.length === 0) return [];
  const all = what === 'regions' ? regionPlaces : streets.flatMap((street) => housesIn(street, words));
  const found = all.filter((place) => checkIfNamed(place, words));
  return (near ? found.toSorted(byDistanceFrom(near)) : found).slice(0, mostAnswers);
}

export function findPlaceById(id: string): Place | undefined {
  const number = Number(/^place-(\d+)-/.exec(id)?.[1]);
  const houses = streets.flatMap((street) => [...street.numbers, number].map((each) => houseIn(street, each)));
  return [...regionPlaces, ...houses].find((place) => place.id === id);
}
