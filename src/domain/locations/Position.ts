/** Degrees. */
export interface Position {
  latitude: number;
  longitude: number;
}

/** A rectangle on the map, by two opposite corners. Which ones depends on who made it. */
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

/** A suggested place that was picked, once it is known where it is. */
export interface SelectedPlace {
  description: string;
  lat: number;
  lng: number;
  /** What kind of place it is, in Google's or in Radar's words. */
  types: string[];
  bounds?: Bounds;
}
