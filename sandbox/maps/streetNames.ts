import { streets } from '../places/streets.ts';
import { restaurantRecords } from '../restaurants/restaurantRecords.ts';
import type { Point } from './geometry.ts';

const words = `Alder Anchor Apple Baker Barley Beech Bellfounder Birch Blackbird Bramble Brickmaker Candle Cedar
  Chandler Cherry Clover Cooper Copper Cricket Dairy Dove Elder Elm Fennel Fern Finch Flint Foxglove Glassblower
  Goldfinch Granary Hawthorn Hazel Heather Hollow Ivy Juniper Kestrel Lantern Laurel Lilac Linden Mallow Maple
  Marigold Mason Meadow Miller Mint Mulberry Nettle Oak Olive Osprey Otter Pepper Pine Plover Plum Poplar Potter
  Quarry Quill Reed Robin Rosemary Rowan Saddler Sage Sailmaker Sorrel Sparrow Spruce Swift Tanner Teasel Thatcher
  Thistle Thyme Violet Walnut Weaver Wheelwright Wicker Willow Wren Yarrow`.split(/\s+/);

/** Neighboring streets get different names, since the next word lies far down the list. */
export function inventName(count: number, endings: readonly string[]): string {
  const ending = endings[Math.floor(count / words.length) % endings.length];
  return `${words[(count * 37) % words.length]} ${ending}`;
}

const shortForms: Readonly<Record<string, string>> = { Street: 'St', Avenue: 'Ave', Boulevard: 'Blvd', Road: 'Rd' };

/** Gives the street of an address: "2622 North Milwaukee Avenue" gives "Milwaukee Ave". */
export function shortenStreet(address: string): string {
  return address
    .replace(/^[\d-]+ ((North|South|West|East) )?/, '')
    .replace(/(Street|Avenue|Boulevard|Road)$/, (form) => shortForms[form] ?? form);
}

export interface KnownStreet {
  name: string;
  place: Point;
}

/** Streets with a restaurant or a customer's address, which the map must have. */
export const knownStreets: readonly KnownStreet[] = [
  ...streets.map(({ name, longitude, latitude }): KnownStreet => ({ name, place: [longitude, latitude] })),
  ...restaurantRecords
    .filter(({ isOutpost }) => !isOutpost)
    .map(
      ({ address, longitude, latitude }): KnownStreet => ({
        name: shortenStreet(address),
        place: [longitude, latitude],
      }),
    ),
];
