/**
 * Waits in a browser until the guest goes back from a page that was opened in place of the app, if the browser has kept
 * the app as it was. After the first load the same event comes without `persisted`, and one slow picture makes it late.
 */
export function waitForReturn() {
  let stop = () => {};
  const isBack = new Promise<void>((resolve) => {
    const listen = ({ persisted }: PageTransitionEvent) => {
      if (persisted) resolve();
    };
    window.addEventListener('pageshow', listen);
    stop = () => window.removeEventListener('pageshow', listen);
  });
  return { isBack, stop };
}
