/** A phone shows no title beside the app's own. */
export function useDocumentTitle(): void {}
