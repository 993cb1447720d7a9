export { socialGlyphs as SocialIcons } from './glyphs';
