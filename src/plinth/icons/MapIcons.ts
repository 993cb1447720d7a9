export { mapGlyphs as MapIcons } from './glyphs';
