/** A phone opens its first screen as soon as there is a session, and the screen fetches its own data. */
export function useFirstScreenData(_hasSession: boolean): void {}
