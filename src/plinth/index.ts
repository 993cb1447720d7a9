/** The table of contents of the design system. The app itself imports the families, so that it loads what it draws. */
export * from './buttons';
export * from './fields';
export * from './headers';
export * from './icons';
export * from './illustrations';
export * from './images';
export * from './keyboard';
export * from './links';
export * from './loading';
export * from './map-regions';
export * from './placement';
export * from './recaptcha';
export * from './stacks';
export * from './text';
export * from './theme';
