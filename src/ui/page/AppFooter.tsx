/** The place of a footer below each page. The app has none so far. */
export function AppFooter() {
  return null;
}
