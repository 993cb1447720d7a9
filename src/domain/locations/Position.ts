/** In degrees. */
export interface Position {
  latitude: number;
  longitude: number;
}

/** A rectangle on the map, given by two opposite corners. Which corners they are depends on the code that made it. */
export interface SearchArea {
  topLeft: Position;
  bottomRight: Position;
}

interface Corner {
  lat: number;
  lng: number;
}

export interface Bounds {
  southwest: Corner;
  northeast: Corner;
}

/** A chosen suggestion, with its position. */
export interface SelectedPlace {
  description: string;
  lat: number;
  lng: number;
  /** The types of the place, with Google's or Radar's names. */
  types: string[];
  bounds?: Bounds;
}
