/**
 * The machines that live as long as the app. Each topic adds the type of its own, by declaration merging; the shell
 * creates them all.
 */
// biome-ignore lint/suspicious/noEmptyInterface: the topics fill it.
export interface GlobalAppStateRecord {}
