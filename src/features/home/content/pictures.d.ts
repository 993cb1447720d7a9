/** The bundler packs a picture and gives a handle that images take as their source. */
declare module '*.jpg' {
  const picture: number;
  export default picture;
}
