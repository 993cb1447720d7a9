/** A phone has the scripts of all screens from the start. */
export function loadScriptsPatiently(): void {}

export const checkIfScriptIsMissing = (): boolean => false;

export function tryScriptsAgain(_: { isAsked: boolean }): void {}
