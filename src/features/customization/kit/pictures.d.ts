/**
 * Types an imported `.webp` picture as a number for the type checker.
 */
declare module '*.webp' {
  const picture: number;
  export default picture;
}
