/** The bundler packs each picture. Its import is a value that images accept as their source. */
declare module '*.png' {
  const picture: number;
  export default picture;
}
