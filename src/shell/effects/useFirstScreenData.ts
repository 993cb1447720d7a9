/** A phone opens a screen, which asks for itself, as soon as there is a session. */
export function useFirstScreenData(_hasSession: boolean): void {}
