/** A phone has the scripts of all screens from the start. */
export function loadScriptsPatiently(): void {}
