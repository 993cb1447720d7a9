export { createSubstringsRegExp } from './createSubstringsRegExp';
export type { LinkPalette } from './getConditionalStyles';
export { getSubstringsByPositions, type SubstringPosition } from './getSubstringsByPositions';
export { HighlightWords, type HighlightWordsProps } from './HighlightWords';
export { highlightWords } from './highlightWords';
export { PhoneLink, type PhoneLinkProps } from './PhoneLink';
export { TextLink, type TextLinkProps } from './TextLink';
export { TextLinkify } from './TextLinkify';
