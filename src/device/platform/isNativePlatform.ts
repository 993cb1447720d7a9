/** The browser build is the phone's app in another window: its logic takes the phone's way there too. */
export function isNativePlatform(): boolean {
  return true;
}
