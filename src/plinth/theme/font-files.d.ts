declare module '*.ttf' {
  /** On a phone, a number that stands for the packed file; in a browser, the file's address. */
  const file: number | string;
  export default file;
}

declare module '*.woff2' {
  /** The file's address. Only browsers use this kind of file. */
  const file: string;
  export default file;
}
