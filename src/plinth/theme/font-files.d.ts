declare module '*.ttf' {
  /** A number that the phone knows the packaged file by; in a browser the file's address. */
  const file: number | string;
  export default file;
}

declare module '*.woff2' {
  /** The file's address: only browsers take this kind. */
  const file: string;
  export default file;
}
