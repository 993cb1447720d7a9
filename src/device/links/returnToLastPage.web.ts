/** Older browsers don't tell whether the last page belongs to the app. There, the answer is always false. */
export function returnToLastPage(): boolean {
  const canReturn = window.navigation?.canGoBack === true;
  if (canReturn) window.history.back();
  return canReturn;
}
