export { getSubstringsByPositions, type SubstringPosition } from './getSubstringsByPositions';
export { createSubstringsRegExp, HighlightWords, type HighlightWordsProps, highlightWords } from './HighlightWords';
export { PhoneLink, type PhoneLinkProps } from './PhoneLink';
export type { LinkPalette } from './TextLink';
export { TextLink, type TextLinkProps } from './TextLink';
export { TextLinkify } from './TextLinkify';
