/** Goes back to the app's last page, as the browser's button does. Returns false without one: a phone has no pages. */
export const returnToLastPage = (): boolean => false;
