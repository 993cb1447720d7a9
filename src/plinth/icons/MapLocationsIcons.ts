export { mapLocationsGlyphs as MapLocationsIcons } from './glyphs';
