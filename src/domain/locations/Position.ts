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
