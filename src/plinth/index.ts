/** The table of contents of the design system. The app itself imports the families, so that it loads what it draws. */
export * from './buttons';
export * from './icons';
export * from './loading';
export * from './stacks';
export * from './text';
export * from './theme';
export * from './illustrations';
