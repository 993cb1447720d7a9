/** The bundler packs a picture and gives a handle that images take as their source. */
declare module '*.png' {
  const picture: number;
  export default picture;
}
