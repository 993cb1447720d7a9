/**
 * Lets TypeScript import JPEG pictures, each typed as a number.
 */
declare module '*.jpg' {
  const picture: number;
  export default picture;
}
